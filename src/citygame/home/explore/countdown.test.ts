import { ExploreCountdown } from './countdown';

it.each([
  [3725, '1小时2分钟5秒'],
  [90_000, '25小时0分钟0秒'],
  [0, '0小时0分钟0秒'],
])('shows %i seconds as %s', (seconds, text) => {
  const countdown = new ExploreCountdown();
  countdown.expResTime = seconds;
  expect(countdown.expTime).toBe(text);
});
