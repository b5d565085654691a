import {
  ComponentRef,
  Directive,
  ElementRef,
  EnvironmentInjector,
  Injector,
  NgZone,
  OnInit,
  Type,
  createComponent,
  inject,
  input,
} from '@angular/core';
import { failureOf } from '../core/rpc/failure';
import { patiently } from '../core/util/promises';
import { coverPage } from './cover-page';
import { fetchPart } from './fetch-part';
import { PageHooks, PageLife, send } from './page-life';
import { Args, PAGES, PageName, PageRef } from './pages';

type IonNavElement = HTMLElement & {
  delegate: unknown;
  push(page: unknown, props?: object, options?: object): Promise<boolean>;
  setRoot(page: unknown, props?: object, options?: object): Promise<boolean>;
  pop(options?: object): Promise<boolean>;
  popToRoot(options?: object): Promise<boolean>;
};
/** As long as a loading stays: then the user is told, and can go elsewhere. */
const patienceMS = 10_000;
const stacks = new WeakMap<Element, NavStack>();
/** The stack around an ion-nav. */
export const stackOf = (nav: Element | null | undefined) => (nav ? stacks.get(nav) : undefined);

/** In a page that is opened as a modal: `readonly done = modalAnswer<string>()` closes it with an answer. */
export function modalAnswer<A>(): (answer?: A) => void {
  const stack = inject(NavStack);
  return answer => stack.close?.(answer);
}

/** One navigation stack around an ion-nav; the pages on it get it with `inject(NavStack)`. */
@Directive({ selector: 'ion-nav', exportAs: 'navStack' })
export class NavStack implements OnInit {
  /** The page to begin with, and what it is given. */
  readonly page = input<PageName>();
  readonly params = input<unknown>();
  readonly el = inject<ElementRef<IonNavElement>>(ElementRef).nativeElement;
  private readonly life = inject(PageLife);
  private readonly zone = inject(NgZone);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly parent = inject(Injector);
  private readonly pages = inject(PAGES);
  ready: Promise<unknown> = Promise.resolve();
  /** The page to begin with could not be opened. */
  failed = false;
  private opening?: string;
  private giveUp?: () => void;
  private popping = false;
  private last: Promise<unknown> = Promise.resolve();
  /** Set by the host of a modal: popping the last page closes it. */
  close?: (answer?: unknown) => void;

  constructor() {
    stacks.set(this.el, this);
    this.el.delegate = {
      attachViewToDom: (_: Element, page: Type<PageHooks>, props: { params: unknown }, classes: string[]) =>
        this.zone.run(() => this.attach(page, props.params, classes)),
      removeViewFromDom: (_: Element, element: Element) => this.life.drop(element),
    };
    this.el.addEventListener('ionNavDidChange', () => this.undoHalfSwipe());
  }
  ngOnInit() {
    this.openFirst();
  }
  /** Opens the page to begin with; again after a failure. */
  openFirst() {
    const first = this.page();
    if (!first) return;
    this.failed = false;
    this.ready = this.next(async () => this.el.setRoot(await this.load(first), { params: this.params() }));
    this.ready.catch(() => (this.failed = true));
  }

  get length() {
    return this.el.childElementCount;
  }
  get active() {
    return this.el.lastElementChild;
  }
  /** The page object on top. */
  get activePage(): PageHooks | undefined {
    return this.life.of(this.active)?.ref.instance;
  }

  push<N extends PageName>(name: N, ...[params]: Args<N>): Promise<boolean> {
    if (name === this.opening) return Promise.resolve(false); // a double tap while the page is still being fetched
    this.opening = name;
    const open = async () => {
      const givenUp = new Promise<undefined>(resolve => (this.giveUp = () => resolve(undefined)));
      const page = await this.load(name, givenUp).finally(() => (this.giveUp = undefined));
      return page ? this.el.push(page, { params }) : false;
    };
    return this.next(open).finally(() => (this.opening = undefined));
  }
  /** Gives up a page that is still on its way. False when there is none. */
  stay(): boolean {
    this.giveUp?.();
    return !!this.giveUp;
  }
  setRoot<N extends PageName>(name: N, ...[params]: Args<N>) {
    return this.next(async () => this.el.setRoot(await this.load(name), { params }));
  }
  pop(): Promise<boolean> {
    if (this.popping) return Promise.resolve(false); // a double tap: the page is on its way out
    this.popping = true;
    this.stay();
    return this.next(async () => (this.length > 1 ? this.el.pop() : (this.close?.(), false))).finally(
      () => (this.popping = false),
    );
  }
  popToRoot() {
    return this.next(async () => this.length > 1 && this.el.popToRoot());
  }

  private async load(name: string, givenUp = new Promise<undefined>(() => undefined)) {
    const page = patiently(fetchPart(this.pages[name].load), patienceMS);
    const uncover = coverPage(this.active);
    try {
      return await Promise.race([page, givenUp]);
    } catch (error) {
      console.error(name, error);
      throw failureOf(error, '页面没有加载成功，请检查网络后重试');
    } finally {
      uncover();
    }
  }
  /** ion-nav forgets its queue when one change fails, so it only ever gets one. */
  private next(change: () => Promise<boolean>): Promise<boolean> {
    const done = this.last.then(change);
    this.last = done.catch(() => undefined);
    return done;
  }
  private async attach(type: Type<PageHooks>, params: unknown, classes: string[]) {
    const page = new PageRef(params);
    const elementInjector = Injector.create({ providers: [{ provide: PageRef, useValue: page }], parent: this.parent });
    const make = (type: Type<PageHooks>) =>
      createComponent(type, { environmentInjector: this.environmentInjector, elementInjector });
    let ref: ComponentRef<PageHooks>;
    try {
      ref = make(type);
    } catch (error) {
      if (!page.missing) throw error;
      ref = make((await this.pages['MissingPage'].load()) as Type<PageHooks>);
    }
    const element: HTMLElement = ref.location.nativeElement;
    element.classList.add(...classes);
    this.el.append(element);
    this.life.add(element, ref, page);
    try {
      ref.changeDetectorRef.detectChanges();
    } catch (error) {
      this.life.drop(element);
      throw error;
    }
    return element;
  }
  /** A swipe back that was let go has told the page that it leaves, and never took it back. */
  private undoHalfSwipe() {
    if (this.active && !this.life.of(this.active)?.active && this.el.offsetParent) {
      send(this.active, 'ionViewWillEnter', 'ionViewDidEnter');
      send(this.active.previousElementSibling, 'ionViewWillLeave', 'ionViewDidLeave');
    }
  }
}
