import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { PasswordType } from '../../core/enums/user';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { SetPwdPage } from './set-pwd.page';

function open(passwordType?: PasswordType) {
  vi.spyOn(UserData.inst.isLogin, 'getData').mockResolvedValue(true);
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678' });
  const callback = vi.fn();
  const providers = [{ provide: PageRef, useValue: new PageRef({ passwordType, callback }) }];
  const page = TestBed.configureTestingModule({ providers }).createComponent(SetPwdPage).componentInstance;
  page.ngOnInit();
  return { page, callback };
}
const fill = (page: SetPwdPage, password: string, repeatPwd = password) => {
  Object.assign(page.userSend, { inviteCode: '482615', password, repeatPwd });
  page.judegShowBtn();
  return page.changePwdClick();
};

it('changes the signed-in player’s password and tells the opener once', async () => {
  const save = vi.spyOn(api.user, 'setPassword').mockResolvedValue({ result: { state: true } });
  vi.spyOn(pageHelp, 'pop').mockResolvedValue(true);
  const say = vi.spyOn(pageHelp, 'alertMessage').mockReturnValue();
  const { page, callback } = open();
  await vi.waitFor(() => expect(page.userSend.phone).toBe('13812345678'));
  await fill(page, 'new word');
  page.didLeave();
  expect(save).toHaveBeenCalledWith({ phone: '13812345678', password: 'new word', verifyCode: '482615' });
  expect(say).toHaveBeenCalledWith('修改密码成功');
  expect(callback.mock.calls).toEqual([['new word']]);
});

it.each([
  [undefined, 'one', 'two', '重复密码错误'],
  [PasswordType.PayPassword, '12345', '12345', '支付密码必须为6位数字'],
])('sends nothing for a %s "%s" repeated as "%s"', async (type, password, repeat, tip) => {
  const save = vi.spyOn(api.user, type ? 'setPayPassword' : 'setPassword').mockResolvedValue({ result: {} });
  save.mockClear();
  const { page, callback } = open(type);
  await vi.waitFor(() => expect(page.userSend.phone).not.toBe(''));
  await fill(page, password, repeat);
  expect(page.isErrorRepPwdText).toBe(tip);
  expect(save).not.toHaveBeenCalled();
  page.didLeave();
  expect(callback.mock.calls).toEqual([['cancel']]);
});

it('doesn’t call a change of password a failure whose answer got lost: the old one may be gone', async () => {
  const lost = { error: { code: -1, message: 'post error: lost' } };
  vi.spyOn(api.user, 'setPayPassword').mockResolvedValue(lost);
  const { page } = open(PasswordType.PayPassword);
  await vi.waitFor(() => expect(page.userSend.phone).not.toBe(''));
  await fill(page, '482615');
  expect(page.isErrorRepPwdText).toContain('可能已经完成');
});
