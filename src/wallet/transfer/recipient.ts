import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { errorText } from '../../core/rpc/error-text';
import { isPhone, plainPhone } from '../../core/util/texts';

/** Who gets a transfer: phone and name come from one answer, so that nobody else is paid than who stands there. */
export class Recipient {
  /** Nothing until the number in the field is known to be somebody's. */
  phone?: string;
  nickName = '';
  vipName = '';
  hint = '';
  /** The server couldn't be asked. */
  failed = false;
  looking = false;
  private typed = '';

  /** For every change of the field. */
  async look(typed: string) {
    const phone = plainPhone(typed);
    this.typed = phone;
    this.tell({ hint: isPhone(phone) ? '' : '请输入正确的手机号' });
    if (!isPhone(phone)) return;
    this.looking = true;
    const me = await UserData.inst.userInfo.getData().catch(() => null);
    if (me?.phone === phone) {
      if (phone === this.typed) this.tell({ hint: '不能给自己转账', nickName: me.nickName });
      return;
    }
    const { error, result } = await api.user.getUserInfoListByPhones({ phones: [Number(phone)] });
    if (phone !== this.typed) return; // the player has typed on
    if (error || !result?.users?.length) {
      this.tell({ hint: error ? errorText(error) : '没有查到对方，请重试', failed: true });
      return;
    }
    const [user] = result.users;
    if (!user) return this.tell({ hint: '该手机未注册QXORA账号' });
    const vipName = VIPData.inst.nameForLevel(user.vipLevel ?? 0);
    this.tell({ phone, nickName: user.nickName || '该用户未设置昵称', vipName });
  }

  private tell({ phone, nickName = '', vipName = '', hint = '', failed = false }: Partial<Recipient>) {
    Object.assign(this, { phone, nickName, vipName, hint, failed, looking: false });
  }
}
