import type { ModalOptions } from '@ionic/angular';
import type { UserInfoRecord } from '../core/api/user';
import { CommonData } from '../core/data/common-data';
import { UserData } from '../core/data/user-data';
import { LinkType } from '../core/enums/app';
import type { TokenType } from '../core/enums/token-type';
import { chcpHelp } from '../core/hotupdate/chcp-help';
import { waitForMS } from '../core/util/promises';
import type { AlertHelpService, AlertRecord } from './alert-help.service';
import { markup } from './markup';
import type { ModalHelpService } from './modal-help.service';
import { signInHere } from './sign-in-here';
import { activeStack, closeModals, placeOfPlayer, rootStack } from './on-screen';
import type { AnswerOf, Args, PageEntry, PageName } from './pages';

export { markup };
export { UserInputState } from './user-input-state';

export interface PayConfirm {
  costValue: number;
  /** Reads the price anew, right before it is paid: a new one is shown first. */
  priceNow?: () => Promise<number>;
  /** Pays. `hint` says what, and how much, for the keypad of the pay password. */
  callback: (hint: string) => unknown;
  /** QXS unless told otherwise. */
  tokenType?: TokenType;
  title?: string;
  innerHtml?: string;
  buttonText?: string;
  sourceFrom?: string;
}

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
    return this.open<string>(page, args[0]);
  }
  /** Opens a page whose name may only be known while running, as from a server's link. */
  async open<N extends string>(
    page: N,
    params?: N extends PageName ? Args<N>[0] : unknown,
    stack = activeStack(),
  ): Promise<boolean> {
    return this.isKnown(page) && ((await stack?.push(page as PageName, params as never)) ?? false);
  }
  /** Links may name a page that only a newer version of the app has. */
  private isKnown(page: string) {
    const known = Object.hasOwn(this.pages, page);
    if (!known) this.toast('这个页面还没有开放，敬请期待');
    return known;
  }
  /** Opens the page with this element name, as the city's buildings and links from the server name pages. */
  openSelector(selector: string, params?: unknown): Promise<boolean> {
    return this.open(this.nameOf(selector) ?? '', params);
  }
  /** The name of the page with this selector. */
  nameOf(selector: string): string | undefined {
    return Object.keys(this.pages).find(name => this.pages[name].selector === selector);
  }
  /** Opens a page above everything else, modals and the tab bar included. */
  async openOnRoot<N extends PageName>(page: N, ...args: Args<N>): Promise<boolean> {
    await closeModals();
    return this.open<string>(page, args[0], rootStack());
  }
  async pop(): Promise<boolean> {
    return this.sharedWayOut() ?? (await activeStack()?.pop()) ?? false;
  }
  async popToRoot(): Promise<boolean> {
    return this.sharedWayOut() ?? (await activeStack()?.popToRoot()) ?? false;
  }
  /** The page that a share link opened has nothing of the app behind it: its way back leads to the tabs. */
  sharedWayOut(): Promise<boolean> | undefined {
    const stack = activeStack();
    const isFirst = stack === rootStack() && stack?.length === 1;
    return CommonData.inst.isShareInto && isFirst ? this.setRoot('TabsPage') : undefined;
  }
  /** Makes a page the only one of the app. */
  async setRoot<N extends PageName>(page: N, ...args: Args<N>): Promise<boolean> {
    await closeModals();
    return (await rootStack()?.setRoot(page, ...args)) ?? false;
  }
  /** Shows the tab with this index of the bar: 0 home, 1 games, 2 mining, 4 my games, 5 me. The tab page sets it. */
  selectTab: (index: number) => void = () => undefined;
  /** The same from anywhere: pages above the tabs and the tab's own page go, and without tabs the app gets them. */
  async openTab(index: number): Promise<void> {
    await closeModals();
    const stack = rootStack();
    if (!stack?.el.querySelector(':scope > tabs')) await this.setRoot('TabsPage');
    while (stack?.active && !stack.active.matches('tabs')) if (!(await stack.pop())) break;
    this.selectTab(index);
    await waitForMS(0); // the tab's stack has to be on show
    await activeStack()?.popToRoot();
  }
  /** Opens a page over the others; ends with the answer that it was closed with (`modalAnswer`), or nothing. */
  async modal<N extends PageName>(
    page: N,
    params?: Args<N>[0],
    options?: Partial<ModalOptions>,
  ): Promise<AnswerOf<N> | undefined> {
    if (!this.isKnown(page)) return undefined;
    return (await this.modalHelp.modal(page, params as never, options)) as AnswerOf<N> | undefined;
  }

  alert(options: AlertRecord): void {
    this.alertHelp.alert(options);
  }
  /** One line with "确定"; as the title, or else as the body. An empty text says nothing. */
  alertMessage(message: string, asTitle = true, withOk = true): void {
    if (!message) return;
    this.alert({ [asTitle ? 'title' : 'message']: message, buttons: withOk ? ['确定'] : [] });
  }
  alertMsg(message: string): void {
    this.alertMessage(message);
  }
  /** A short note in the middle of the screen that goes by itself. */
  toast(message: string, durationMS = 2000): void {
    if (message) void this.alertHelp.toast(message, durationMS);
  }

  /** Follows a link that the server sent. Links to a method call it on `target`. */
  async toLink(type: LinkType, value: string, target?: object, ...args: unknown[]): Promise<unknown> {
    if (!value) return undefined;
    if (type === LinkType.pageName) return this.open(value);
    if (type === LinkType.selector) return this.openSelector(value);
    if (type === LinkType.gameId) return this.push('GameDetailPage', { onegameId: parseInt(value, 10) });
    if (type !== LinkType.method || !target || value in Object.prototype) return undefined;
    const method = (target as Record<string, unknown>)[value];
    return typeof method === 'function' ? (method.apply(target, args) as unknown) : undefined;
  }
  /**
   * The signed-in user's record; without one the sign-in page opens and the answer is nothing. Whoever has just left that
   * page isn't sent back there. With `goOn` who signs in comes back to what he has typed, and the page goes on with it.
   */
  async userInfoOrToLoginPage(goOn?: () => unknown): Promise<UserInfoRecord | null> {
    const isComingBack = activeStack()?.active?.matches('page-login');
    const user = await UserData.inst.userInfo.getData();
    if (!user && !isComingBack) await (goOn ? signInHere(goOn) : this.push('LoginPage'));
    return user;
  }
  /** The invite poster of the whole platform, of a "game" or of a "city". */
  toInvitePage(type?: string, typeId?: string, shareInto?: unknown): Promise<boolean> {
    const params = type == null && typeId == null ? { type: 'global', typeId: '0' } : { type, typeId, shareInto };
    return this.push('ShareQxoraPage', params);
  }

  /**
   * Six digits; fails with { code: -1, message } when the user closes the input. `hint` says what they pay, and `fault`
   * takes the place of the prompt.
   */
  payPasswordFromInput(hideSetPayPwdLink = false, hint?: string, fault?: string): Promise<string> {
    return this.modalHelp.payPasswordFromInput(hideSetPayPwdLink, hint, fault);
  }
  /** Remembers the page, sheet or box in front of the player; the answer tells whether he is still there. */
  placeOfPlayer = placeOfPlayer;
  /** Tells a user without a pay password where to set one. */
  alertNoPayPassword(): void {
    this.alert({
      title: '需验证支付密码, 请前往设置',
      buttons: [
        {
          text: '去设置',
          handler: () => void this.push('SetPwdPage', { changName: '设置支付密码', passwordType: 'PayPassword' }),
        },
        '取消',
      ],
    });
  }
  /** Tells who can't pay so, and leads to where he can top up. `disparity` is what he lacks; QXS unless told otherwise. */
  alertTooLittle(
    params: { disparity: number; currencyType?: TokenType },
    texts: Pick<AlertRecord, 'title' | 'message' | 'enableBackdropDismiss'> = { title: '余额不足, 请前往充值' },
    button = '去充值',
  ): void {
    const toRecharge = () => void this.push('RechargePage', { isRecharge: true, ...params });
    this.alert({ ...texts, buttons: [{ text: button, handler: toRecharge }, '取消'] });
  }
  /** Tells who has shown by no outside account who he is, as some actions ask for, where to do that. */
  alertNotVerified(texts: Pick<AlertRecord, 'title' | 'subTitle'>): void {
    const verify = { text: '前往验证', handler: () => void this.push('SettingPage') };
    this.alert({ ...texts, enableBackdropDismiss: false, buttons: ['取消', verify] });
  }
  /** Whether the user solved the slider puzzle. */
  puzzleVerify(): Promise<boolean> {
    return this.modalHelp.puzzleVerify();
  }
  /** Asks the user to confirm a payment; then `callback` pays. */
  modalPayConfirm(params: PayConfirm): void {
    void this.askToPay(params);
  }
  private async askToPay(params: PayConfirm) {
    const price = await this.modal('PayConfirmModalPage', params, { cssClass: 'modal_page' });
    if (price) params.callback(`${params.title ?? '支付'}：${price}`);
  }

  /** Offers a new release of the app's content; the user may wait for the next start. */
  alertOptionalHotUpdate(description = ''): void {
    this.alertHotUpdate(description, true);
  }
  /** Asks for an update that has to be taken now. */
  alertForceHotUpate(description = ''): void {
    this.alertHotUpdate(description, false);
  }
  private alertHotUpdate(description: string, optional: boolean) {
    const update = () => {
      this.alert({
        message: markup`<ion-spinner></ion-spinner><p>正在下载更新中, 下载完成后会自动安装, 届时会有短暂的白屏, 请耐心等候...</p>`,
        enableBackdropDismiss: optional,
        buttons: optional ? ['确定'] : [],
      });
      chcpHelp.update();
    };
    this.alert({
      title: '发现更新',
      message: description,
      enableBackdropDismiss: optional,
      buttons: [{ text: '立即更新', handler: update }, ...(optional ? ['下次启动更新'] : [])],
    });
  }
}

export const pageHelp = new PageHelpFacade();
