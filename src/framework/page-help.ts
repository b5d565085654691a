import type { AlertOptions, ModalOptions } from '@ionic/angular';
import type { AlertHelpService } from './alert-help.service';
import type { ModalHelpService } from './modal-help.service';
import { activeStack } from './nav-stack';
import type { Args, PageEntry, PageName } from './pages';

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
    if (!this.pages[page]) {
      this.alertMessage('这个页面还没有开放，敬请期待');
      return false;
    }
    return (await activeStack()?.push(page as PageName, params as never)) ?? false;
  }
  async pop(): Promise<boolean> {
    return (await activeStack()?.pop()) ?? false;
  }
  async popToRoot(): Promise<boolean> {
    return (await activeStack()?.popToRoot()) ?? false;
  }

  alert(options: AlertOptions) {
    void this.alertHelp.alert(options);
  }
  alertMessage(message: string) {
    this.alert({ header: message, buttons: ['确定'] });
  }
  modal<R = unknown, N extends PageName = PageName>(page: N, params?: Args<N>[0], options?: Partial<ModalOptions>) {
    return this.modalHelp.modal<R, N>(page, params, options);
  }
}

export const pageHelp = new PageHelpFacade();
