/*
 * Runs the home page against a fake server and checks which blocks appear, how a failed page is
 * asked for again and that videos stop on leaving.
 */
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../core/rpc/fake-server';
import { BLOCKS } from '../framework/pages';
import { HomePage } from './home.page';

@Component({ selector: 'hot-game', template: '{{ labelText() }}<video></video>' })
class HotGame {
  readonly labelText = input('');
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('puts the server’s blocks one below the other, without those it doesn’t know, and asks again for a page that failed', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe = () => {};
      disconnect = () => {};
    },
  );
  // With four entries a page, the first holds blocks 0 to 3 and the second only block 4.
  const names = ['hot-game', 'next-release', 'hot-game', 'offline', 'hot-game'];
  const entries = names.map((name, index) => ({ name, inputs: [{ key: 'labelText', value: `第${index}块` }] }));
  let broken = false;
  const { asked } = fakeServer({
    'system.getHomegComponentsList': ({ pageNo }: { pageNo: number }) => {
      if (broken) throw { code: 5, message: '维护中' };
      return { list: entries.slice((pageNo - 1) * 4, pageNo * 4) };
    },
  });
  // `next-release` is missing here and gets dropped. `offline` is known but fails to load, so its
  // place shows a message and a way to retry.
  const known = { 'hot-game': async () => HotGame, offline: () => Promise.reject(new Error('offline')) };
  TestBed.configureTestingModule({ providers: [{ provide: BLOCKS, useValue: known }] });
  const home = TestBed.createComponent(HomePage);
  const element: HTMLElement = home.nativeElement;
  const text = () => {
    home.detectChanges();
    return element.textContent!.replace(/\s+/g, '');
  };
  await vi.waitFor(() => expect(text()).toMatch(/^第0块第2块没有加载成功.*重试/));

  broken = true;
  await home.componentInstance.blocks.more();
  expect(text()).toContain('加载首页出错啦（维护中），请稍后重试！');
  broken = false;
  await home.componentInstance.blocks.more();
  await vi.waitFor(() => expect(text()).toMatch(/第4块$/));
  // Page 2 appears twice: the failure didn't move the list on, so the next call asked for the same
  // page.
  expect(asked('system.getHomegComponentsList')).toEqual([1, 2, 2].map(pageNo => ({ pageNo, pageSize: 4 })));

  // The three `hot-game` blocks, 0, 2 and 4, have one video each. `pause` is replaced to count its
  // calls.
  const paused = Array.from(element.querySelectorAll('video'), video => vi.spyOn(video, 'pause').mockReturnValue());
  home.componentInstance.willLeave();
  expect(paused.map(pause => pause.mock.calls.length)).toEqual([1, 1, 1]);
});
