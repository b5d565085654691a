import { Directive, ElementRef, NgZone, OnDestroy, OnInit, inject } from '@angular/core';
import type { DataEvent } from '../core/data/data-item';
import { GuildMemberOperationTypeCode } from '../core/enums/guild';
import { TokenType } from '../core/enums/token-type';
import { appConfig } from '../core/settings/app-config';
import { webHelp } from '../core/util/page-address';
import { NavStack } from './nav-stack';
import { PageRef } from './pages';

let listeners = 0;

/**
 * Base of pages and widgets. Its own part of the life cycle always runs first;
 * subclasses override onInit and onDestroy and never touch the ng hooks.
 */
@Directive()
export abstract class BLKComponent implements OnInit, OnDestroy {
  /** For templates: what the units are called. */
  readonly NAMES = appConfig.NAMES;
  /** For templates: `TokenType[code]` is a token's ticker. */
  readonly TokenType = TokenType;
  readonly GuildMemberOperationTypeCode = GuildMemberOperationTypeCode;
  /** The page's name for analytics. */
  pageName?: string;
  /** The stack that this page lies on. */
  readonly nav = inject(NavStack, { optional: true });
  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly page = inject(PageRef, { optional: true });
  private readonly ngZone = inject(NgZone);
  private readonly timers: number[] = [];
  private readonly tasksOnDestroy: (() => void)[] = [];

  ngOnInit() {
    this.onInit();
  }
  ngOnDestroy() {
    this.timers.forEach(clearInterval);
    webHelp.clearUrl();
    this.tasksOnDestroy.forEach(task => task());
    this.onDestroy();
  }
  protected onInit(): void {}
  protected onDestroy(): void {}

  /**
   * Repeats until the page is destroyed; skips its ticks while another page covers it, unless told otherwise, and while
   * the promise that it gave last still runs: questions to a silent server don't pile up. Out of sight the app rests, and
   * what came due meanwhile is done as soon as the player is back.
   */
  protected setInterval(fn: () => unknown, ms: number, { pauseWhenViewLeave = true } = {}) {
    let running: unknown;
    let seenMS = Date.now();
    const tick = () => {
      if (document.hidden) return;
      seenMS = Date.now();
      if (running || (pauseWhenViewLeave && this.page?.covered)) return;
      running = this.ngZone.run(() => fn.call(this));
      if (running instanceof Promise) void running.finally(() => (running = undefined));
      else running = undefined;
    };
    const back = () => Math.abs(Date.now() - seenMS) >= ms && tick();
    this.ngZone.runOutsideAngular(() => {
      this.timers.push(window.setInterval(tick, ms)); // a tick that is skipped has no page checked for changes
      document.addEventListener('visibilitychange', back);
    });
    this.tasksOnDestroy.push(() => document.removeEventListener('visibilitychange', back));
  }
  /** Runs once, also when the page has gone by then. */
  protected setTimeout(fn: () => void, ms: number) {
    window.setTimeout(() => fn.call(this), ms);
  }
  /** Listens on the window until the page is destroyed. */
  protected addEventListener(type: string, listener: (event: Event) => void, options?: AddEventListenerOptions) {
    window.addEventListener(type, listener, options);
    this.tasksOnDestroy.push(() => window.removeEventListener(type, listener, options));
  }
  /** Hears of changed data until the page is destroyed. Each page has its own name there: it may be open twice. */
  protected listenTo<T>(event: DataEvent<T>, listener: (value: T) => void) {
    const name = `${this.host.localName} ${++listeners}`;
    event.addListener(name, listener);
    this.tasksOnDestroy.push(() => event.delListener(name));
  }
}
