import { TestBed } from '@angular/core/testing';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { CgPopup } from './popup';
import { CgPopupS, PopupOptions } from './popup-s';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function setUp() {
  const fixture = TestBed.createComponent(CgPopupS);
  const box = fixture.componentInstance;
  const heard: string[] = [];
  box.confirm.subscribe(({ str }) => heard.push(`confirm ${str}`));
  const callBack = ({ str }: { str: string }) => void heard.push(`called ${str}`);
  const show = () => {
    fixture.detectChanges();
    return fixture.nativeElement as HTMLElement;
  };
  return {
    box,
    heard,
    callBack,
    text: () => show().textContent!.replace(/\s/g, ''),
    tap: (name: string) =>
      Array.from(show().querySelectorAll('button'))
        .find(button => button.textContent?.trim() === name)!
        .click(),
  };
}
const btns = [
  { str: '确定', flag: 1 },
  { str: '取消', flag: 0 },
];

it('keeps title and buttons for the next opening, and message and callback for one', () => {
  const { box, heard, callBack, text, tap } = setUp();
  box.open();
  expect(text()).toBe('温馨提示');
  box.open({ title: '发布合同', btns, msg: '确定发布吗？', callBack });
  expect(text()).toBe('发布合同确定发布吗？确定取消');
  box.close();
  box.open();
  expect(text()).toBe('发布合同确定取消');
  tap('确定');
  expect(heard).toEqual(['confirm 确定']);
});

it.each<[string, PopupOptions, string, string[], boolean]>([
  ['a confirming button leaves it open', {}, '确定', ['confirm 确定', 'called 确定'], true],
  ['or closes it when asked to', { close: true }, '确定', ['confirm 确定', 'called 确定'], false],
  ['without a callback the host closes it', { close: true, callBack: undefined }, '确定', ['confirm 确定'], true],
  ['a closing button tells nobody', {}, '取消', [], false],
])('%s', (_, options, button, expected, open) => {
  const { box, heard, callBack, tap } = setUp();
  box.open({ btns, callBack, ...options });
  tap(button);
  vi.runAllTimers();
  expect([heard, box.show]).toEqual([expected, open]);
});

it('does what its only button does when it is closed by its ✕', () => {
  const { box, heard, callBack, tap, text } = setUp();
  box.open({ btns: btns.slice(0, 1), msg: '公司已被锁定', callBack, close: true });
  text();
  tap('');
  expect([heard, box.show]).toEqual([['confirm 确定', 'called 确定'], false]);
});

it('asks, and stays open when the answer puts the same question again', () => {
  const { box, text, tap } = setUp();
  let answers = 0;
  const ask = () => box.openConfirm(`再来一次？${answers}`, again);
  const again = () => void (++answers < 2 && ask());
  ask();
  tap('确定');
  vi.runAllTimers();
  expect([box.show, text()]).toEqual([true, '温馨提示再来一次？1确定取消']);
  tap('确定');
  vi.runAllTimers();
  expect([box.show, answers]).toEqual([false, 2]);
});

it('is busy until the answer’s promise has ended, and stays open when that gives false', async () => {
  const { box, text, tap } = setUp();
  let end!: (answer: boolean) => void;
  const callBack = vi.fn(() => new Promise<boolean>(resolve => (end = resolve)));
  for (const answer of [false, true]) {
    if (!box.show) box.openConfirm('确定删除？', callBack);
    text();
    tap('确定');
    tap('确定');
    expect([callBack.mock.calls.length, box.busy?.str]).toEqual([answer ? 2 : 1, '确定']);
    end(answer);
    await vi.runAllTimersAsync();
    expect([box.show, box.busy]).toEqual([!answer, undefined]);
  }
});

it('names no failure above the word that nobody knows whether it failed', async () => {
  const { box, text } = setUp();
  const deed = new Deed({ inForm: true });
  const tell = async (message: string) => {
    await deed.run(
      () => Promise.resolve({ error: { code: -1, message } }),
      () => undefined,
    );
    box.tellFault(deed, '升级失败，', '升级出错');
    return text();
  };
  expect(await tell('钢材不足')).toBe('升级出错升级失败，钢材不足确定');
  expect(await tell('post error: timeout')).toBe('温馨提示没有收到回复，操作可能已经完成，请核对后再试确定');
});

it('shows a refusal in the form where it was done, tells who has closed that, and leaves another one alone', async () => {
  vi.useRealTimers();
  const told = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const fixture = TestBed.createComponent(CgPopup);
  document.body.append(fixture.nativeElement as HTMLElement);
  const [form, deed] = [fixture.componentInstance, new Deed({ inForm: true, what: '学习技能' })];
  const show = (open: boolean) => {
    form.show = open;
    fixture.changeDetectorRef.markForCheck();
    fixture.detectChanges();
  };
  const refused = async (meanwhile: () => void) => {
    show(true);
    await deed.run(async () => {
      meanwhile();
      return { error: { code: 5, message: '金币不足' } };
    });
    return [deed.faultOf('升级失败，'), deed.isHere, told.mock.calls.length];
  };
  expect(await refused(() => undefined)).toEqual(['升级失败，金币不足', true, 0]);
  const reopen = () => [false, true].forEach(show);
  expect(await refused(reopen)).toEqual(['', false, 1]);
  expect(told).toHaveBeenCalledWith('学习技能失败：金币不足');
});
