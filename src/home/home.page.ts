import { AfterViewInit, Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { api } from '../core/api';
import type { HomeComponentEntry } from '../core/api/system-x';
import { errorText } from '../core/rpc/error-text';
import { Failure } from '../core/rpc/failure';
import { sentIn } from '../core/rpc/gaps';
import { outsideZone } from '../core/util/outside-zone';
import { BLKComponent } from '../framework/blk-component';
import { PagedList } from '../framework/paged-list';
import { BLOCKS } from '../framework/pages';
import { NamedBlockComponent, loadBlock } from './named-block.component';
import { PageWrapComponent } from '../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../framework/widgets/paged-end.component';
import { Icon } from '../theme/icon';
import { iconMarks } from './icons/icon-marks';
import { GameSearchComponent } from '../games';

/** The platform's face: blocks that the server names and orders, one below the other. */
@Component({
  selector: 'page-home',
  imports: [PageWrapComponent, GameSearchComponent, NamedBlockComponent, PagedEndComponent, Icon],
  templateUrl: './home.page.html',
  styleUrl: './home.page.css',
})
export class HomePage extends BLKComponent implements AfterViewInit {
  search_name = '';
  /** So far down that the way to the top is long. */
  readonly isFar = signal(false);
  private readonly known = inject(BLOCKS);
  readonly blocks = new PagedList<HomeComponentEntry>(4, async ({ pageNum: pageNo, pageSize }) => {
    const { error, result } = await api.systemX.getHomegComponentsList({ pageNo, pageSize });
    if (error) throw new Failure(`加载首页出错啦（${errorText(error)}），请稍后重试！`, error);
    const list = result?.list ?? [];
    const rows = list.filter(({ name }) => Object.hasOwn(this.known, name));
    await Promise.allSettled(rows.map(({ name }) => loadBlock(this.known[name])));
    return { rows, came: sentIn(list) }; // all at once: what comes first doesn't move because of what comes late
  });
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  protected override onInit() {
    void this.blocks.more();
  }
  didEnter() {
    void iconMarks.getTaskDate();
    iconMarks.getRedDotStorage();
  }
  willLeave() {
    this.host.querySelectorAll('video').forEach(video => video.pause());
  }

  /** Each step of a scroll asks, and few change something: the page isn't checked for the others. */
  ngAfterViewInit() {
    const { nativeElement } = this.content();
    outsideZone(() => nativeElement.addEventListener('scroll', () => this.showAnchor(), { passive: true }));
  }
  private showAnchor() {
    this.isFar.set(this.content().nativeElement.scrollTop >= 1000);
  }
  scorllToTop() {
    this.content().nativeElement.scrollTo({ top: 0, behavior: 'smooth' });
  }
}
