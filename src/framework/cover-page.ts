import { tdApi } from '../core/analytics/td-api';
import { outsideZone } from '../core/util/outside-zone';

/** Most answers are there sooner, and a page that blinks is worse than one that waits. */
const NOTICEABLE_MS = 300;
/** Then the page is free again, whatever its button still waits for. */
const LONGEST_MS = 10_000;

/**
 * Dims a page until the returned function is called. Its title or the corner with the way back stays free; boxes lie above, so
 * that they can be closed. The analytics count a wait that has a name as a page of its own.
 */
export function coverPage(page: Element | null | undefined, name?: string): () => void {
  const cover = document.createElement('div');
  cover.className = 'page-cover';
  cover.setAttribute('role', 'status');
  cover.ariaLabel = '请稍候';
  const show = () => {
    if (!page?.isConnected) return;
    const title = page.querySelector('.bar, .corner')?.getBoundingClientRect().bottom ?? 0;
    cover.style.top = `${Math.max(0, title - page.getBoundingClientRect().top)}px`;
    page.append(cover);
  };
  const timers = outsideZone(() => [setTimeout(show, NOTICEABLE_MS), setTimeout(() => cover.remove(), LONGEST_MS)]);
  if (name) tdApi.onPageBegin(name);
  return () => {
    timers.forEach(clearTimeout);
    cover.remove();
    if (name) tdApi.onPageEnd(name);
  };
}
