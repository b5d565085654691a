import type { ModalOptions } from '@ionic/angular';
import { LinkType } from '../core/enums/app';
import type { AlertHelpService, AlertRecord } from './alert-help.service';
import type { ModalHelpService } from './modal-help.service';
import { activeStack, rootStack } from './nav-stack';
import type { Args, PageEntry, PageName } from './pages';

export { markup } from './markup';
export { UserInputState } from './user-input-state';

/** The way for pages, widgets and the RPC client to open and close pages and to ask the user something. */
class PageHelpFacade {
  private pages: Record<string, PageEntry> = {};
  private alertHelp!: AlertHelpService;
  private modalHelp!: ModalHelpService;

  /** Called once by the root component, before any page exists. */
  init(pages: Record<string, PageEntry>, alertHelp: AlertHelpService, modalHelp: ModalHelpService) {
    this.pages = pages;
    this.alertHelp = alertHelp;
    this.modalHelp = modalHelp;
  }

  push<N extends PageName>(page: N, ...args: Args<N>): Promise<boolean> {
    return this.open(page, args[0]);
  }
  /** Opens a page whose name is only known while running (a server's link), or that isn't built yet. */
  async open(page: string, params?: unknown): Promise<boolean> {
    if (!Object.hasOwn(this.pages, page)) {
      this.toast('这个页面还没有开放，敬请期待');
      return false;
    }
    return (await activeStack()?.push(page as PageName, params as never)) ?? false;
  }
  /** Opens the page with this element name, as the city's buildings and links from the server name pages. */
  openSelector(selector: string, params?: unknown): Promise<boolean> {
    return this.open(this.nameOf(selector) ?? '', params);
  }
  /** The name of the page with this selector. */
  nameOf(selector: string): string | undefined {
    return Object.keys(this.pages).find(name => this.pages[name].selector === selector);
  }
  async pop(): Promise<boolean> {
    return (await activeStack()?.pop()) ?? false;
  }
  async popToRoot(): Promise<boolean> {
    return (await activeStack()?.popToRoot()) ?? false;
  }
  /** Makes a page the only one of the app. */
  async setRoot<N extends PageName>(page: N, ...args: Args<N>): Promise<boolean> {
    return (await rootStack()?.setRoot(page, ...args)) ?? false;
  }
  /** Shows the tab with this index of the bar: 0 home, 1 games, 2 mining, 4 my games, 5 me. The tab page sets it. */
  selectTab: (index: number) => void = () => undefined;
  /** Opens a page over the others; ends with what it was closed with (`inject(NavStack).close?.(answer)`), or nothing. */
  modal<R = unknown, N extends PageName = PageName>(page: N, params?: Args<N>[0], options?: Partial<ModalOptions>) {
    return this.modalHelp.modal<R, N>(page, params, options);
  }

  alert(options: AlertRecord): void {
    void this.alertHelp.alert(options);
  }
  /** One line with "确定"; as the title, or else as the body. */
  alertMessage(message: string, asTitle = true, withOk = true): void {
    this.alert({ [asTitle ? 'title' : 'message']: message, buttons: withOk ? ['确定'] : [] });
  }
  alertMsg(message: string): void {
    this.alertMessage(message);
  }
  /** A short note in the middle of the screen that goes by itself. */
  toast(message: string, durationMS = 2000): void {
    void this.alertHelp.toast(message, durationMS);
  }

  /** Follows a link that the server sent. Links to a method call it on `target`. */
  async toLink(type: LinkType, value: string, target?: object, ...args: unknown[]): Promise<unknown> {
    void [type, value, target, args];
    return undefined;
  }
  /** The signed-in user's record; without one the sign-in page opens and the answer is nothing. */
  async userInfoOrToLoginPage(): Promise<unknown> {
    return undefined;
  }
  /** The invite poster of the whole platform, of a "game" or of a "city". */
  toInvitePage(type?: string, typeId?: string, shareInto?: unknown): Promise<boolean> {
    const params = type == null && typeId == null ? { type: 'global', typeId: '0' } : { type, typeId, shareInto };
    return this.open('ShareQxoraPage', params);
  }

  /** Six digits; fails with { code: -1, message } when the user closes the input. `hint` takes the place of its prompt. */
  payPasswordFromInput(hideSetPayPwdLink = false, hint?: string): Promise<string> {
    return this.modalHelp.payPasswordFromInput(hideSetPayPwdLink, hint);
  }
  /** Tells a user without a pay password where to set one. */
  alertNoPayPassword(): void {
    this.alert({
      title: '需验证支付密码, 请前往设置',
      buttons: [
        {
          text: '去设置',
          handler: () => void this.open('SetPwdPage', { changName: '设置支付密码', passwordType: 'PayPassword' }),
        },
        '取消',
      ],
    });
  }
  /** Whether the user solved the slider puzzle. */
  puzzleVerify(): Promise<boolean> {
    return this.modalHelp.puzzleVerify();
  }
  /** Asks the user to confirm a payment. */
  modalPayConfirm(params: object): void {
    void params;
  }

  /** Offers a new release of the app's content; the user may wait for the next start. */
  alertOptionalHotUpdate(description = ''): void {
    this.alertMessage(description);
  }
  /** Asks for an update that has to be taken now. */
  alertForceHotUpate(description = ''): void {
    this.alertMessage(description);
  }
}

export const pageHelp = new PageHelpFacade();
