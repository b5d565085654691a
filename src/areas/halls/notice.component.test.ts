/*
 * Checks the city notice through its real template, with the server call and the messages replaced
 * by spies. Each test gets its component and helpers from open(), which clears the spies for
 * saving and for alerts, so calls of an earlier test don't count.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { CityNoticeComponent } from './notice.component';

let code = 330600;
function open() {
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const told = vi.spyOn(pageHelp, 'alertMsg').mockClear().mockReturnValue();
  const save = vi.spyOn(api.area, 'setAreaInfo').mockClear().mockResolvedValue({ result: {} });
  const fixture = TestBed.createComponent(CityNoticeComponent);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  const inputs = { code: `${code++}`, desc: '绍兴欢迎你', heading: '城市公告', editable: true }; // each with a draft of its own
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const tap = (sinceMS: number) => {
    fingerTap(element.querySelector('button')!, sinceMS);
    fixture.detectChanges();
  };
  // Looked up at each call, since the textarea is in the page only while the notice is being
  // edited.
  const field = () => element.querySelector('textarea');
  const write = (words: string) => {
    field()!.value = words;
    // Setting value from code fires no event, and the template copies the words into the draft on
    // input only.
    field()!.dispatchEvent(new Event('input'));
  };
  return { notice: fixture.componentInstance, fixture, tap, field, write, save, told };
}

it('opens the notice to a lord who taps twice, and doesn’t publish the old one with the second tap', () => {
  const { tap, field, save } = open();
  tap(DOUBLE_TAP_MS);
  // The first tap has put the save button where the edit button was, so this one lands on save.
  tap(0);
  expect(field()?.value).toBe('绍兴欢迎你');
  expect(save).not.toHaveBeenCalled();
});

it('keeps what the lord goes on writing while his words are being saved', async () => {
  const { notice, fixture, field, write, save } = open();
  // Replaced by the promise's resolver, which the next line stores at once, so the test decides
  // when the save is answered.
  let answer = (_: object) => {};
  save.mockReturnValue(new Promise(resolve => (answer = resolve)));
  notice.edit();
  fixture.detectChanges();
  write('今晚八点');
  // Not awaited yet: the next words must be written while the save is still under way.
  const saved = notice.dealDescSetClick();
  write('今晚八点，古桥边见');
  answer({ result: {} });
  await saved;
  fixture.detectChanges();
  expect(field()?.value).toBe('今晚八点，古桥边见');
});

it('doesn’t call a notice unsaved whose answer got lost', async () => {
  const { notice, save, told } = open();
  // The failure comes as a resolved answer with an error in it, not as a rejected promise.
  save.mockResolvedValue({ error: { code: -1, message: 'post error: lost' } });
  notice.edit();
  await notice.dealDescSetClick();
  expect(told).toHaveBeenCalledExactlyOnceWith('没有收到回复，操作可能已经完成，请核对后再试');
});
