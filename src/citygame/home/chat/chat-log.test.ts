import { TestBed } from '@angular/core/testing';
import { ChatLog } from './chat-log';
import { ChatTab } from './chat-tab';

let resized: () => void;
function openLog(records: object[] = []) {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(hear: () => void) {
        resized = hear;
      }
      observe() {}
      disconnect() {}
    },
  );
  const fixture = TestBed.createComponent(ChatLog);
  for (const [name, value] of Object.entries({ tab: new ChatTab(1, '世界频道'), records, news: 'known' }))
    fixture.componentRef.setInput(name, value);
  const list: HTMLElement = fixture.nativeElement.querySelector('.log');
  const view = { scrollHeight: 2000, clientHeight: 550, scrollTop: 0 };
  for (const name of Object.keys(view) as (keyof typeof view)[])
    Object.defineProperty(list, name, { get: () => view[name] });
  list.scrollTo = () => void (view.scrollTop = view.scrollHeight - view.clientHeight);
  fixture.detectChanges();
  resized();
  return { fixture, list, view };
}

it('keeps the newest record in sight when the keyboard goes while the list is still moving', () => {
  const { fixture, list, view } = openLog();
  view.clientHeight = 350;
  list.dispatchEvent(new Event('scroll')); // of a movement before that
  resized();
  expect([view.scrollTop, fixture.componentInstance.notToBottom()]).toEqual([1650, false]);

  view.scrollTop = 900; // the player reads older ones
  list.dispatchEvent(new Event('scroll'));
  view.clientHeight = 550;
  resized();
  expect([view.scrollTop, fixture.componentInstance.notToBottom()]).toEqual([900, true]);
});

it('draws the newest records of a long talk, more with each pull, and takes none from who reads them', () => {
  const said = (count: number) =>
    Array.from({ length: count }, (_, id) => ({ id, nickName: '林溪', content: `${id}`, time: '', headImg: '' }));
  const { fixture, list, view } = openLog(said(250));
  const asked = vi.fn();
  fixture.componentInstance.pull.subscribe(asked);
  const drawn = () => Array.from(list.querySelectorAll('.say > p'), ({ textContent }) => Number(textContent));
  const ends = () => [drawn()[0], drawn().at(-1)];
  const more = (count: number) => {
    fixture.componentRef.setInput('records', said(count));
    fixture.detectChanges();
  };
  const pull = () => {
    view.scrollTop = 0;
    list.dispatchEvent(new Event('scroll'));
    list.dispatchEvent(Object.assign(new Event('touchstart'), { touches: [{ clientX: 0, clientY: 0 }] }));
    list.dispatchEvent(Object.assign(new Event('touchend'), { changedTouches: [{ clientX: 0, clientY: 99 }] }));
    fixture.detectChanges();
  };
  expect(ends()).toEqual([150, 249]);
  more(260);
  expect(ends()).toEqual([160, 259]);
  pull();
  more(270);
  expect(ends()).toEqual([150, 269]);
  for (let i = 0; i < 15; i++) pull();
  expect([ends(), asked.mock.calls.length]).toEqual([[0, 269], 0]);
  pull();
  expect(asked).toHaveBeenCalledOnce();
});
