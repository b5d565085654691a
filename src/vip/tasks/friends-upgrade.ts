import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { Deed } from '../../framework/deed';

/** How far a player's friends have brought him. */
export interface Standing {
  level: number;
  friends: number;
  /** How many the next level takes; none while that isn't known. */
  target?: number;
}

/** The two lowest VIP levels can be reached by inviting friends: who has enough of them is raised. */
export class FriendsUpgrade {
  private readonly raising = new Deed({ inForm: true, payment: 'friendsUpgrade' });

  /** Nothing when nobody is signed in. */
  async standing(): Promise<Standing | undefined> {
    const user = await UserData.inst.userInfo.getData(true);
    if (!user) return undefined;
    const { vipLevel: level = 0, inviteNumOf1888: friends = 0 } = user;
    if (level > 1) return { level, friends };
    // by yesterday's target the next level might cost money; his friends are known all the same
    const levels = await VIPData.inst.VIPInfo.getData(true).catch(() => null);
    return { level, friends, target: levels?.find(record => record.level === level + 1)?.inviteNum };
  }
  /** A level that takes no friends has to be paid, and isn't bought for the player behind his back. */
  isDue({ level, friends, target = 0 }: Standing) {
    return level < 2 && target > 0 && friends >= target;
  }
  /** Whether the server raised the player, or nothing while another try still runs. It can't cost him anything. */
  async raise({ level }: Standing): Promise<boolean | undefined> {
    if (this.raising.running) return undefined;
    const changed = () => {
      UserData.inst.userInfo.setModified();
      void TokenData.inst.setAllUserTokenModified();
    };
    const call = () => api.vipSystem.buyVip({ level: level + 1 }, { byItself: true });
    return !!(await this.raising.run(call, changed));
  }
  get fault() {
    return this.raising.faultOf('升级vip失败：');
  }
}
