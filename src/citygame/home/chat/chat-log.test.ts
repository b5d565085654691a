import { TestBed } from '@angular/core/testing';
import { ChatLog } from './chat-log';
import { ChatTab } from './chat-tab';

it('keeps the newest record in sight when the keyboard goes while the list is still moving', () => {
  let resized!: () => void;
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
  for (const [name, value] of Object.entries({ tab: new ChatTab(1, '世界频道'), records: [], news: 'known' }))
    fixture.componentRef.setInput(name, value);
  const list: HTMLElement = fixture.nativeElement.querySelector('.log');
  const view = { scrollHeight: 2000, clientHeight: 550, scrollTop: 0 };
  for (const name of Object.keys(view) as (keyof typeof view)[])
    Object.defineProperty(list, name, { get: () => view[name] });
  list.scrollTo = () => void (view.scrollTop = view.scrollHeight - view.clientHeight);
  fixture.detectChanges();
  resized();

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
