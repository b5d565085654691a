import { TestBed } from '@angular/core/testing';
import { UserData } from '../../core/data/user-data';
import { storage } from '../../core/storage/storage';
import { PageRef } from '../../framework/pages';
import { LoginPage } from './login.page';

beforeEach(() => {
  vi.spyOn(UserData.inst.isLogin, 'getData').mockResolvedValue(false);
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ result: {} })));
});
afterEach(() => vi.useRealTimers());

function open() {
  const providers = [{ provide: PageRef, useValue: new PageRef(undefined) }];
  const fixture = TestBed.configureTestingModule({ providers }).createComponent(LoginPage);
  const element: HTMLElement = fixture.nativeElement;
  const phone = () => element.querySelector<HTMLInputElement>('input[type=tel]')!;
  const type = (text: string) => {
    phone().value = text;
    phone().dispatchEvent(new Event('input'));
  };
  fixture.detectChanges();
  return { fixture, page: fixture.componentInstance, phone, type, element };
}

it.each([
  ['fills an untouched field, also from the number that older installs kept', [], '13812345678'],
  ['leaves alone what was typed meanwhile', ['139'], '139'],
  ['leaves alone a field that was typed into and emptied', ['139', ''], ''],
  ['leaves alone a field with the cursor in it', [], '', true],
])('the late pre-fill %s', async (_, typed, expected, entered = false) => {
  let found!: (phone: number) => void;
  vi.spyOn(storage, 'get').mockReturnValue(new Promise(resolve => (found = resolve)));
  const { fixture, phone, type } = open();
  await Promise.resolve();
  if (entered) phone().dispatchEvent(new Event('focusin', { bubbles: true }));
  typed.forEach(type);
  found(13812345678);
  await fixture.whenStable();
  fixture.detectChanges();
  expect(phone().value).toBe(expected);
});

it('takes a number as phones fill it in, and counts down by the clock', async () => {
  vi.spyOn(storage, 'get').mockResolvedValue(null);
  const stored = vi.spyOn(storage, 'set').mockResolvedValue();
  vi.useFakeTimers();
  const { page, type } = open();
  type('+86 138-1234-5678');
  expect(page.userSend.phone).toBe('13812345678');

  await page.getVerifyCode();
  expect(stored.mock.calls).toEqual([['typedPhone', '13812345678']]); // nobody has signed in with it yet
  expect(page.getVerifyCodeBtnText).toBe('59s');
  vi.setSystemTime(Date.now() + 40_000); // the player reads the SMS, and the app's timers stand still
  await vi.advanceTimersByTimeAsync(1000);
  expect(page.getVerifyCodeBtnText).toBe('18s');
  await vi.advanceTimersByTimeAsync(18_000);
  expect(page.getVerifyCodeBtnText).toBe('0s');
  expect(page.canIsClickGetVerifyCodeBtn).toBe(false);
  await vi.advanceTimersByTimeAsync(1000);
  expect(page.getVerifyCodeBtnText).toBe('获取验证码');
  expect(page.canIsClickGetVerifyCodeBtn).toBe(true);
});

it('says what is missing to who confirms, not to who still types', async () => {
  vi.spyOn(storage, 'get').mockResolvedValue(null);
  const { page, type } = open();
  type('138');
  expect(page.isErrorCodeText).toBe('');
  await page.confirmLogin();
  expect(page.isErrorCodeText).toBe('验证码不能为空');
});
