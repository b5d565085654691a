import { ApplicationRef, ChangeDetectorRef, ComponentRef, Injectable, inject } from '@angular/core';
import { focusAgain, readOut } from './box/focus';
import { PageRef } from './pages';

/** What a page may define to hear of its own comings and goings. */
export interface PageHooks {
  pageName?: string;
  willEnter?(): void;
  didEnter?(): void;
  willLeave?(): void;
  didLeave?(): void;
}
interface View {
  ref: ComponentRef<PageHooks>;
  page: PageRef;
  check: ChangeDetectorRef;
  active: boolean;
  /** Where the focus was when the page was left. */
  focus?: Element | null;
}

/** One listener for the whole app: tells every page, and whoever asked, what comes and goes. */
@Injectable({ providedIn: 'root' })
export class PageLife {
  private readonly views = new Map<EventTarget, View>();
  private readonly app = inject(ApplicationRef);
  /** Called when a page has become the active one, and when it is about to stop being it. */
  readonly reports: ((pageName: string | undefined, entered: boolean) => void)[] = [];

  constructor() {
    for (const type of ['ionViewWillEnter', 'ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidLeave'])
      document.addEventListener(type, event => this.on(type, event.target!), true);
  }
  add(element: EventTarget, ref: ComponentRef<PageHooks>, page: PageRef) {
    this.views.set(element, { ref, page, check: ref.injector.get(ChangeDetectorRef), active: false });
    this.app.attachView(ref.hostView);
  }
  drop(element: EventTarget) {
    const view = this.views.get(element);
    this.views.delete(element);
    view?.ref.destroy();
  }
  of(element: EventTarget | null | undefined): View | undefined {
    return element ? this.views.get(element) : undefined;
  }

  private on(type: string, element: EventTarget) {
    const view = this.views.get(element);
    if (!view) return;
    if (type === 'ionViewWillLeave') view.focus = document.activeElement;
    const { ref, page, check } = view;
    const it = ref.instance;
    if (type === 'ionViewWillEnter') {
      check.reattach();
      it.willEnter?.();
    }
    if (type === 'ionViewDidEnter' && !view.active) {
      view.active = true;
      page.covered = false;
      it.didEnter?.();
      bringFocus(element as Element, view.focus);
      this.reports.forEach(report => report(it.pageName, true));
    }
    if (type === 'ionViewWillLeave' && view.active) {
      view.active = false;
      this.reports.forEach(report => report(it.pageName, false));
      it.willLeave?.();
    }
    if (type === 'ionViewDidLeave') {
      if (!page.covered) {
        page.covered = true;
        it.didLeave?.();
      }
      check.detach(); // a covered page costs no change detection
    }
  }

  /** After an error in one page the others still get their turn. */
  refreshOthers() {
    for (const { ref, page } of this.views.values())
      if (!page.covered)
        try {
          ref.changeDetectorRef.detectChanges();
        } catch {
          // reported when it first happened
        }
  }
}

/** To where it was on a page, else to its title, which a screen reader then says. Who changes tabs stays at their bar. */
function bringFocus(page: Element, before: Element | null | undefined) {
  const now = document.activeElement;
  const isHere = now !== document.body && now?.closest('ion-nav > *')?.contains(page);
  if (isHere || page.contains(now)) return;
  if (!page.contains(before ?? null) || !focusAgain(before)) readOut(page.querySelector('h1') ?? page);
}

export const send = (element: Element | null | undefined, ...types: string[]) =>
  types.forEach(type => element?.dispatchEvent(new CustomEvent(type)));
