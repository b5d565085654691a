/*
 * Decides whether a player lives outside a given city and, after asking, moves him there. The
 * confirm button of the dialog starts stayIn, which changes the address in the player's own record
 * and marks the cached user info as modified.
 */
import type { AreaInfo } from '../../core/api/area';
import type { UserInfoRecord } from '../../core/api/user';
import { areaData } from '../../core/data/area-data';
import { changeOwnRecord } from '../../core/data/own-record';
import { UserData } from '../../core/data/user-data';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';

/** Whether a signed-in player may make the city his home. */
export const livesElsewhere = (me: Readonly<UserInfoRecord> | null | undefined, city?: AreaInfo) =>
  !!me && !!city && !areaData.sameCity(me.address, city.code);

/** Makes a city the player's home, which holds for half a year. */
export class Settling {
  readonly moving = new Deed({ name: 'stayIn', inForm: true });

  dealStayInClick(code: string, name: string, done: () => unknown) {
    pageHelp.alert({
      title: `确定入驻该城市: ${name}?`,
      subTitle: '确认后六个月内不能更改城市',
      buttons: ['再考虑一下', { text: '确定', handler: () => void this.stayIn(code, name, done) }],
    });
  }
  private async stayIn(code: string, name: string, done: () => unknown) {
    // A second confirmation during a running move ends here, without a message and without calling
    // done.
    if (this.moving.running) return;
    const isDone = await this.moving.run(
      () => changeOwnRecord({ address: code }, { needsWord: true }),
      () => UserData.inst.userInfo.setModified(),
    );
    pageHelp.alertMsg(isDone ? `已成功入驻${name}` : this.moving.faultOf('入驻城市失败: '));
    // Runs after a failed move as well, so the caller loads its data again either way.
    done();
  }
}
