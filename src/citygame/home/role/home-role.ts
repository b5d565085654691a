import { Component, inject, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { errorText } from '../../../core/rpc/error-text';
import { nickNameFault } from '../../../core/util/nick-name';
import { BLKComponent } from '../../../framework/blk-component';
import { CgPopupS } from '../../kit';
import { HomeFrame } from '../home-frame';
import { HomePlayer } from '../player';

/** A new player chooses a nickname before anything else. */
@Component({
  selector: 'home-role',
  imports: [FormsModule, CgPopupS],
  template: `
    <cg-popup-s title="创建角色">
      <form class="role" (ngSubmit)="updateUserName()">
        <h3>商途星火</h3>
        <label class="field">
          昵称
          <input
            name="nickname"
            maxlength="15"
            placeholder="请输入昵称"
            autocomplete="off"
            [(ngModel)]="userNickname"
            (ngModelChange)="nickNameErr = ''"
          />
        </label>
        <p class="tip" role="alert">{{ nickNameErr }}</p>
        <button class="btn yes" [class.off]="busy" [disabled]="busy">确定</button>
      </form>
    </cg-popup-s>
  `,
  styleUrl: './home-role.css',
})
export class HomeRole extends BLKComponent {
  userNickname = '';
  nickNameErr = '';
  busy = false;
  private readonly frame = inject(HomeFrame);
  private readonly player = inject(HomePlayer);
  private readonly popupLogin = viewChild.required(CgPopupS);

  open(): void {
    this.popupLogin().open({ btns: [] });
  }
  async updateUserName(): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    const name = this.userNickname;
    this.nickNameErr = await this.save(name);
    this.busy = false;
    if (this.nickNameErr) return;
    UserData.inst.userInfo.setModified();
    void this.player.initUser();
    setTimeout(() => void this.frame.tutorial?.initGuide(), 1000);
    this.popupLogin().close();
  }

  /** Why the name can't be had; nothing once it is the player's. */
  private async save(name: string): Promise<string> {
    const fault = nickNameFault(name);
    if (fault) return fault;
    const taken = await api.user.nikeNameRepeat({ name });
    if (taken.error) return errorText(taken.error);
    if (taken.result?.repeat) return '该昵称已经被占用';
    const { error } = await api.user.setUserInfo({ nickName: name });
    return error ? errorText(error) : '';
  }
}
