import { Component, inject, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { CgPopupS, FriendRow } from '../../kit';
import { HomeFrame } from '../home-frame';
import { optional } from '../loading/progress';

/** Asks another player for his friendship, with a remark. */
@Component({
  selector: 'friend-request',
  imports: [FormsModule, CgPopupS],
  template: `
    <cg-popup-s title="申请好友">
      <div class="who">
        <span class="face"><img [src]="curFriend?.headImg" alt="" /></span>
        <span><span class="note">玩家昵称</span><br />{{ curFriend?.nickName }}</span>
      </div>
      <label class="field">
        <textarea
          rows="3"
          aria-label="备注"
          maxlength="50"
          placeholder="填写备注说明"
          [(ngModel)]="remarkText"
          (focus)="frame.chat?.focusSend(true)"
          (blur)="frame.chat?.focusSend(false)"
        ></textarea>
      </label>
    </cg-popup-s>
  `,
  styles: `
    .who {
      display: flex;
      align-items: center;
      gap: var(--s3);
      margin-bottom: var(--s3);
      overflow-wrap: anywhere;
    }
    textarea {
      padding: 10px 0;
      resize: none;
    }
  `,
})
export class FriendRequest {
  readonly frame = inject(HomeFrame);
  readonly sent = output<void>();
  curFriend?: FriendRow;
  remarkText = '';
  private readonly asking = new Deed({ name: 'friendNoticeConfirm' });
  private readonly dialog = viewChild.required(CgPopupS);

  async friendNoticeOpen(friend: FriendRow) {
    const me = await optional(UserData.inst.userInfo.getData());
    if (me?.id === friend.id) return this.frame.openNoticeMsg('不能将自己添加到好友列表');
    this.curFriend = friend;
    this.remarkText = '';
    this.dialog().openConfirm('', () => this.friendNoticeConfirm(), '申请好友');
  }
  /** False keeps the box open, with what was typed. */
  private async friendNoticeConfirm() {
    const request = { friendId: this.curFriend!.id, msg: this.remarkText };
    if (!(await this.asking.run(() => api.friend.sendFriendRequest(request)))) return false;
    this.sent.emit();
    pageHelp.toast('好友申请已发送');
    return true;
  }
}
