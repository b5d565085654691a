/** Made-up values for the mock answers. */
export const whole = (from: number, to: number): number => from + Math.floor(Math.random() * (to - from + 1));
const one = (choices: string) => choices[whole(0, choices.length - 1)];

export const chineseName = (): string =>
  one('王李张刘陈杨赵黄周吴') + one('子雨思浩欣嘉梓一') + one('涵轩怡然宇晨萱辰');
export const pictureUrl = (): string => `assets/icon.svg?${whole(1, 1000)}`;
export const paragraph = (): string =>
  Array.from({ length: whole(3, 7) }, () => `${chineseName()}${one('说想问写')}：${one('今明后')}天一起来玩。`).join(
    '',
  );
