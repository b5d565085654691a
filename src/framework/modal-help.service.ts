import {
  AfterViewInit,
  Component,
  EnvironmentInjector,
  ErrorHandler,
  Injectable,
  Injector,
  inject,
  viewChild,
} from '@angular/core';
import { IonNav, type ModalOptions } from '@ionic/angular';
import { AngularDelegate } from '@ionic/angular/common';
import { modalController } from '@ionic/core/components';
import { cancelledPassword } from '../core/rpc/error-text';
import { focusAgain, keepFocusIn } from './box/focus';
import { type OpenBox, boxOpened } from './box/open-boxes';
import { ignoreSecondTap } from './box/second-tap';
import { fetchPart } from './fetch-part';
import { NavStack, stackOf } from './nav-stack';
import { mood } from './on-screen';
import { overlayParts } from './overlay-parts';
import { send } from './page-life';
import { Args, PageName } from './pages';

/** What stands in every modal: a navigation stack with the opened page at its bottom. */
@Component({
  selector: 'modal-host',
  imports: [IonNav, NavStack],
  template: `<ion-nav [page]="page" [params]="params" />`,
})
export class ModalHost implements AfterViewInit {
  private readonly stack = viewChild.required(NavStack);
  modal!: HTMLIonModalElement;
  page!: PageName;
  params: unknown;

  ngAfterViewInit() {
    this.stack().close = answer => void this.modal.dismiss(answer);
    this.stack().ready.catch(error => this.modal.dismiss(error, 'failed'));
  }
  ionViewWillLeave() {
    send(this.stack().active, 'ionViewWillLeave');
  }
  ionViewDidLeave() {
    send(this.stack().active, 'ionViewDidLeave');
  }
}

/** Screen readers call a sheet what the page in front of it is called. Its frame is the UI framework's own. */
function nameAfter(page: Element, modal: HTMLElement) {
  const title = page.querySelector('h1')?.textContent?.trim();
  if (title) modal.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', title);
}

/** Modal pages, and the two questions that server calls raise: the pay password and the puzzle. */
@Injectable({ providedIn: 'root' })
export class ModalHelpService {
  private readonly delegate = inject(AngularDelegate).create(inject(EnvironmentInjector), inject(Injector), 'modal');
  private readonly errors = inject(ErrorHandler);
  private readonly shown = new Set<PageName>();

  /** Opens a page as a modal, once for a double tap; ends with what it was closed with, or nothing. */
  async modal<N extends PageName>(page: N, params?: Args<N>[0], options?: Partial<ModalOptions>): Promise<unknown> {
    if (this.shown.has(page)) return undefined;
    this.shown.add(page);
    try {
      return await this.show(page, params, options);
    } finally {
      this.shown.delete(page);
    }
  }
  private async show<N extends PageName>(page: N, params?: Args<N>[0], options: Partial<ModalOptions> = {}) {
    const cssClass = [options.cssClass ?? [], 'ion-disable-focus-trap'].flat(); // or no box above it could be typed into
    const content = { component: ModalHost, componentProps: { page, params } };
    (await fetchPart(overlayParts.modal)).defineCustomElement();
    const modal = await modalController.create({ ...options, ...content, cssClass, delegate: this.delegate });
    const closed = modal.onWillDismiss<unknown>(); // before present: it may close at once. Nobody waits for the slide
    const box: OpenBox = { element: modal, goBack: () => this.goBack(modal) };
    const gone = boxOpened(box);
    const before = document.activeElement;
    for (const moves of ['ionModalWillPresent', 'ionModalWillDismiss']) modal.addEventListener(moves, ignoreSecondTap);
    modal.addEventListener('ionViewWillEnter', ({ target }) => nameAfter(target as Element, modal), true);
    await modal.present();
    const free = keepFocusIn(modal);
    const { data, role } = await closed;
    box.isLeft = true; // its page is in sight for as long as it slides
    gone();
    free();
    if (modal.contains(document.activeElement)) focusAgain(before); // what opens next comes back there, too
    if (role === 'failed') throw data;
    return data;
  }

  private goBack(modal: HTMLIonModalElement) {
    const stack = stackOf(modal.querySelector('ion-nav'));
    void (stack && stack.length > 1 ? stack.pop() : modal.dismiss());
  }

  /**
   * Opens `PayPwdInputPage` with { hint, fault, hideSetPayPwdLink }, which closes with the six digits
   * (`inject(NavStack).close?.(digits)`). Closed in any other way, it counts as cancelled.
   */
  async payPasswordFromInput(hideSetPayPwdLink: boolean, hint?: string, fault?: string): Promise<string> {
    const digits = await this.ask('PayPwdInputPage', { hint, fault, hideSetPayPwdLink });
    if (typeof digits !== 'string') throw { ...cancelledPassword };
    return digits;
  }
  /** Opens `PuzzleVerifyModalPage`, which tells by `solved` that the server took the puzzle, and then closes. */
  async puzzleVerify(): Promise<boolean> {
    let solved = false; // however the page is closed after that
    await this.ask('PuzzleVerifyModalPage', { solved: () => (solved = true) });
    return solved;
  }
  /** A page that can't be opened counts as closed without an answer. */
  private async ask<N extends PageName>(page: N, params: Args<N>[0]): Promise<unknown> {
    try {
      return await this.show(page, params, { cssClass: ['modal_pay_pwd_input_page', mood()].filter(Boolean) });
    } catch (error) {
      this.errors.handleError(error);
      return undefined;
    }
  }
}
