/*
 * Checks the lines of a work history against a fixed `now`: the day counts, the closing
 * punctuation and the text for no posts.
 */
import { experience } from './experience';

const day = 86_400;
const post = (companyName: string, joinedCompanyTimeS: number, leaveCompanyTimeS: number) => ({
  ...{ companyName, joinedCompanyTimeS, leaveCompanyTimeS },
  dailyWage: 10,
});

it('counts whole days, at least one, and up to now for a post that is still held', () => {
  const now = 100 * day;
  // Leave time 0 falls back to now: 100 - 40 = 60. 3.9 days floor to 3; 0.2 floor to 0 and are
  // raised to 1.
  const posts = [post('江南食品', 40 * day, 0), post('南山田园', day, 4.9 * day), post('知味楼', day, 1.2 * day)];
  expect(experience(posts, now)).toEqual([
    '工作记录',
    '在公司【江南食品】任职60天；',
    '在公司【南山田园】任职3天；',
    '在公司【知味楼】任职1天。',
  ]);
  expect(experience([], now)).toEqual(['暂无工作记录']);
});
