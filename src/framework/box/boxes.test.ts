/*
 * Tests how boxes, alerts and a veil share one list of what is open: which of them the ways back
 * reach, which frame is seen, who holds the focus and which taps count. An app with one empty page
 * is started before each test, and alerts are opened over it through `pageHelp`. The list and the
 * time of the last change are module state, and a box stays in the list until its component is
 * destroyed. So the tests wait with `settle` after closing one, before they look at what is in
 * front.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Failure } from '../../core/rpc/failure';
import { pageHelp } from '../page-help';
import { startTestApp } from '../test-app';
import { fingerTap } from './finger-tap';
import { frontBox } from './open-boxes';
import { DOUBLE_TAP_MS } from './second-tap';
import { Veil } from './veil.directive';

@Component({ selector: 'page-under', template: '' })
class UnderPage {}
const load = async () => UnderPage as never;
@Component({
  selector: 'page-sheet',
  imports: [Veil],
  template: `<div class="veil" (shut)="shut = shut + 1"><button (click)="tapped = tapped + 1">选</button></div>`,
})
class SheetPage {
  shut = 0;
  tapped = 0;
}

beforeEach(async () => {
  startTestApp({ UnderPage: { selector: 'page-under', load } });
  await pageHelp.open('UnderPage');
});
/**
 * The first match in the document wins, so an alert with the same button text has to be gone
 * before. An unknown name gives undefined, and the `click()` on it throws.
 */
const button = (name: string) =>
  Array.from(document.querySelectorAll('button')).find(({ textContent }) => textContent?.trim() === name)!;
const settle = () => new Promise(resolve => setTimeout(resolve));

it('goes back in what was opened last, never out of a decision, and not in what another page covers', async () => {
  pageHelp.alertMsg('一');
  pageHelp.alert({ title: '二', enableBackdropDismiss: false, buttons: ['算了', '知道了'] });
  const first = document.querySelector('x-box')!;
  expect(first.classList).toContain('under');
  // A fixed box that isn't `told` ignores this step back, so the second alert stays in front of
  // the first.
  frontBox()!.goBack();
  expect(document.body.textContent).toContain('二');
  button('知道了').click();
  await settle();
  expect(first.classList).not.toContain('under');
  pageHelp.alert({ title: '三', enableBackdropDismiss: false, buttons: ['确定'] }); // nothing to decide
  frontBox()!.goBack();
  await settle();
  expect(document.body.textContent).not.toContain('三');
  const close = vi.fn();
  const agree = { text: '继续', handler: close };
  pageHelp.alert({ title: '四', enableBackdropDismiss: false, buttons: [{ text: '关闭', handler: close }, agree] });
  frontBox()!.goBack(); // what "关闭" does
  await settle();
  expect([document.body.textContent?.includes('四'), close.mock.calls.length]).toEqual([false, 1]);
  // `isOnShow` looks for this class on the ancestors too. The box stays in the list, but
  // `frontBox` passes over it until the class is gone.
  first.closest('alert-box')!.classList.add('ion-page-hidden');
  expect(frontBox()).toBeUndefined();
  first.closest('alert-box')!.classList.remove('ion-page-hidden');
  frontBox()!.goBack();
  await settle();
  expect(frontBox()).toBeUndefined();
});

it('does what its only button does, however it is closed; of two, the ✕ chooses none', async () => {
  const handler = vi.fn();
  const shut = () => document.querySelector<HTMLElement>('x-box .shut')!.click();
  pageHelp.alert({ title: '网络错误，请检查网络', buttons: [{ text: '确定', handler }] });
  shut();
  await settle();
  expect([handler.mock.calls.length, frontBox()]).toEqual([1, undefined]);
  pageHelp.alert({ title: '确定删除？', buttons: [{ text: '确定', handler }, '取消'] });
  shut();
  await settle();
  expect([handler.mock.calls.length, frontBox()]).toEqual([1, undefined]);
});

it('runs an alert’s handler once, however often its button is tapped, and stays open when it fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Each call of the handler adds one entry, so `ends[0]` settles the first attempt and `ends[1]`
  // the second.
  const ends: ((fails?: Failure) => void)[] = [];
  const handler = vi.fn(
    () => new Promise<void>((resolve, reject) => ends.push(failure => (failure ? reject(failure) : resolve()))),
  );
  pageHelp.alert({ title: '绑定邀请码', inputs: [{ name: 'code' }], buttons: [{ text: '绑定', handler }, '取消'] });
  const field = document.querySelector<HTMLInputElement>('alert-box input')!;
  field.value = 'QX7';
  field.dispatchEvent(new Event('input'));
  for (let tap = 0; tap < 3; tap++) button('绑定').click();
  // One call with one argument: the second and third tap came while the first call was still
  // waiting.
  expect(handler.mock.calls).toEqual([[{ code: 'QX7' }]]);
  ends[0](new Failure('邀请码不存在'));
  await settle();
  expect(document.querySelector('alert-box')!.textContent).toContain('邀请码不存在');
  button('绑定').click();
  ends[1]();
  await settle();
  expect(frontBox()).toBeUndefined();
});

it('lets one button of an alert stand out: the next step, not what gives it up', () => {
  const handler = () => undefined;
  for (const no of ['关闭', '取消']) {
    pageHelp.alert({
      title: '是否确认收藏',
      buttons: [
        { text: no, handler },
        { text: '继续', handler },
      ],
    });
    // The alert of the first round is still open in the second, hence `:last-of-type`. Both
    // buttons have a handler, so having one isn't what makes a button stand out.
    expect(
      Array.from(document.querySelectorAll('alert-box:last-of-type .yes'), yes => yes.textContent?.trim()),
    ).toEqual(['继续']);
  }
});

it('takes the focus, keeps it from what lies under it, and gives it back', async () => {
  const under = document.body.appendChild(document.createElement('button'));
  // Has to come before the alert: `focusWhileHere` notes the focused element when the box is
  // created, and gives the focus back to that one.
  under.focus();
  pageHelp.alertMsg('一');
  await settle();
  const dialog = document.querySelector('x-box [role=dialog]');
  expect(document.activeElement).toBe(dialog);
  under.focus(); // as the tab key does
  expect(document.activeElement).toBe(dialog);
  button('确定').click();
  await settle();
  expect(document.activeElement).toBe(under);
});

it('leaves the second tap of a double tap without an answer, in what has opened and under what has closed', () => {
  const sheet = TestBed.createComponent(SheetPage);
  const veil = (sheet.nativeElement as HTMLElement).querySelector('.veil')!;
  document.body.append(sheet.nativeElement as HTMLElement);
  const tapBoth = (sinceMS: number) => [veil, button('选')].forEach(place => fingerTap(place, sinceMS));
  // Stamped 0 ms after the veil opened, so `judge` stops both clicks at the document, before they
  // reach their targets.
  tapBoth(0);
  expect(sheet.componentInstance).toMatchObject({ shut: 0, tapped: 0 });
  tapBoth(DOUBLE_TAP_MS);
  // At 400 ms both count. The button's click also bubbles up to the veil, but its target isn't the
  // veil itself, so `shut` stays at 1.
  expect(sheet.componentInstance).toMatchObject({ shut: 1, tapped: 1 });

  const under = document.body.appendChild(document.createElement('button'));
  const answer = vi.fn();
  under.addEventListener('click', answer);
  // Destroying the veil sets `changedMS` anew. `fingerTap` never goes back behind its last tap: if
  // this comes 30 ms after the opening, the next tap keeps its stamp of 400 and is 370 ms after
  // the closing, still too soon.
  sheet.destroy();
  fingerTap(under, 0);
  expect(answer).not.toHaveBeenCalled();
  fingerTap(under, DOUBLE_TAP_MS);
  expect(answer).toHaveBeenCalledOnce();
});
