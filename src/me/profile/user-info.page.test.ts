/*
 * Tests how the profile page saves, limits birthdays and refuses names, and how region codes are
 * split and named. The helper open stubs the user record, the save request and the alerts, fills
 * the page through initUserData and returns the page with the spies. The tests then change
 * userInfoData, call the page's methods and compare what was sent and said.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { pageHelp } from '../../framework/page-help';
import { type Args, PageRef } from '../../framework/pages';
import { regionName, regionParts } from './region';
import { UserInfoPage } from './user-info.page';

async function open(user: Partial<UserInfoRecord>) {
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678', ...user });
  vi.spyOn(UserData.inst.userInfo, 'setModified').mockReturnValue();
  // Cleared on each call, so that a test counts only its own requests.
  const save = vi
    .spyOn(api.user, 'setUserInfo')
    .mockClear()
    .mockResolvedValue({ result: { result: 0 } });
  const say = vi.spyOn(pageHelp, 'alert').mockClear().mockReturnValue();
  const providers = [{ provide: PageRef, useValue: new PageRef(undefined) }];
  const page = TestBed.configureTestingModule({ providers }).createComponent(UserInfoPage).componentInstance;
  await page.initUserData();
  // A function, so that it lists the alerts up to the moment it is called; one without a subTitle
  // counts by its title.
  const said = () => say.mock.calls.map(([{ title, subTitle }]) => subTitle || title);
  return { page, save, said };
}

it('keeps a region without districts, and a name of older rules, when something else is saved', async () => {
  const { page, save, said } = await open({ nickName: '晴天 ☀', sex: 2, address: '440300' });
  // Has no effect, as the record already holds sex 2; the expected request still carries 2.
  page.selectUserSex(1);
  page.userInfoData.birthday = '2001-05-16';
  await page.setInfoClick();
  const sent = { nickName: '晴天 ☀', headImg: '', sex: 2, birthday: '2001-05-16', address: '440300' };
  expect(save.mock.calls).toEqual([[sent]]);
  expect(said()).toEqual(['修改信息成功']);
});

it('offers every birthday up to today, whatever year the phone believes in', async () => {
  const { page } = await open({});
  // In UTC this moment is still 2030-12-31, so the expected end also shows in which time zone the
  // day is counted.
  vi.spyOn(DeviceData.inst, 'timeOfServerMS').mockReturnValue(Date.parse('2031-01-01T00:10+08:00'));
  const pick = vi.spyOn(pageHelp, 'modal').mockResolvedValue(undefined);
  await page.selectBirthday();
  const { wheels } = pick.mock.lastCall![1] as unknown as Args<'WheelsPage'>[0];
  // One day far too early and one far too late, to read both limits from what the wheels make of
  // them.
  const ends = [wheels(['0000', '01', '01']), wheels(['9999', '12', '31'])];
  expect(ends.map(({ values }) => values.join('-'))).toEqual(['1900-01-01', '2031-01-01']);
});

it('sends the corrected name at once after a refused one', async () => {
  const { page, save, said } = await open({ sex: 0 });
  vi.spyOn(api.user, 'nikeNameRepeat').mockImplementation(async ({ name }) => ({
    result: { repeat: name === '晴天' },
  }));
  // Each name meets another check: only blanks, a blank inside, eight characters that count 16, a
  // name that the stub calls taken, and one that passes.
  for (const name of ['  ', '晴 天', '一二三四五六七八', '晴天', '雨天']) {
    page.userInfoData.nickName = name;
    await page.setInfoClick();
  }
  expect(said()).toEqual([
    '昵称不能为空',
    '昵称仅为数字、字母、汉字构成',
    '昵称长度不能超过14,一个汉字为两个字符',
    '该昵称已被注册',
    '修改信息成功',
  ]);
  expect(save.mock.calls.map(([{ nickName }]) => nickName)).toEqual(['雨天']);
});

// 440300 ends at the city, so its third part would repeat the second and is dropped; 110000
// shrinks to one part in the same way.
it.each([
  ['310101', ['310000', '310100', '310101'], '上海'],
  ['440300', ['440000', '440300'], '深圳'],
  ['110000', ['110000'], '北京'],
  ['', [], ''],
])('takes the region %s apart', (code, parts, city) => {
  expect(regionParts(code)).toEqual(parts);
  // Without columns the name comes from areaData, which knows the city of the code.
  expect(regionName(code)).toBe(city);
});
