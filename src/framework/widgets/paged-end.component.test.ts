/*
 * Plays a screen that four rows fill, with a fake observer in place of the browser's, and follows
 * the list through loading, a failure, its end and a restart. Each finished page makes the
 * component observe anew, and the fake's answer decides whether another page is asked for.
 */
import { TestBed } from '@angular/core/testing';
import { PagedList } from '../paged-list';
import { PagedEndComponent } from './paged-end.component';

it('loads page after page while the end is in view, and after a failure only when the player comes back to it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let tell = (_inView: boolean) => {};
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(hear: (changes: { isIntersecting: boolean }[]) => void) {
        // Runs in the zone, so that change detection follows and `ngDoCheck` sees the new rows.
        tell = isIntersecting => end.ngZone!.run(() => hear([{ isIntersecting }]));
      }
      /**
       * Answers a little later; any number of rows but four leaves the end in view.
       */
      observe = () => setTimeout(() => tell(list.rows.length !== 4));
      disconnect = () => {};
    },
  );
  let offline = false;
  const ask = vi.fn(async ({ pageNum }: { pageNum: number }) => {
    if (offline) throw new Error('offline');
    return pageNum < 4 ? [pageNum, pageNum] : [];
  });
  const list = new PagedList<number>(2, ask);
  const settled = () => new Promise(resolve => setTimeout(resolve, 20));
  const end = TestBed.createComponent(PagedEndComponent);
  end.componentRef.setInput('list', list);
  end.componentRef.setInput('auto', true);
  end.autoDetectChanges();
  await vi.waitFor(() => expect(list.rows).toHaveLength(4)); // two pages fill the screen
  await settled();

  offline = true;
  tell(true);
  await vi.waitFor(() => expect(list.failure).toBeTruthy());
  await settled();
  // Two pages and the one that failed: a fourth call would mean that the failure asked again by
  // itself.
  expect(ask).toHaveBeenCalledTimes(3);
  offline = false;
  // Leaving asks for nothing; coming back fetches page 3. Six rows count as in view again, so the
  // empty page 4 follows.
  tell(false);
  tell(true);
  await vi.waitFor(() => expect(list).toMatchObject({ rows: [1, 1, 2, 2, 3, 3], noMore: true }));

  await end.ngZone!.run(() => list.restart()); // by another choice, at the end of the page
  await vi.waitFor(() => expect(list.rows).toHaveLength(4));
  vi.unstubAllGlobals();
});
