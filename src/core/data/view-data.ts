import { api } from '../api';
import { publish } from '../settings/publish';
import { log } from '../util/log';
import { UserData } from './user-data';

/** Which red dots are visible. Asked on every redraw, so it answers at once and fetches behind the scenes. */
class ViewData {
  private readonly redDotData = new Map<string, Map<string, boolean>>();

  constructor() {
    UserData.inst.onUserChanged.addListener('redDots', () => this.redDotData.clear());
  }

  setRedDotData(groupName: string, name: string, visible: boolean) {
    log('setRedDotData ', groupName, name, visible);
    const group = this.redDotData.get(groupName) ?? new Map<string, boolean>();
    this.redDotData.set(groupName, group.set(name, visible));
  }
  /** Hidden until the server says otherwise; asks it once. */
  redDotVisible(groupName: string, name: string): boolean {
    const visible = this.redDotData.get(groupName)?.get(name);
    if (visible === undefined) {
      this.setRedDotData(groupName, name, false);
      void this.refreshRedDot(groupName, name);
    }
    return visible ?? false;
  }
  async refreshRedDot(groupName: string, name: string): Promise<void> {
    const { result } = await api.view.redDot({ groupName, name });
    if (result) this.setRedDotData(groupName, name, !!result.visible);
  }
}

export const viewData = new ViewData();
publish({ viewData });
