import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { changeOwnRecord } from '../../../core/data/own-record';
import { UserData } from '../../../core/data/user-data';
import { Failure } from '../../../core/rpc/failure';
import { nickNameFault } from '../../../core/util/nick-name';
import { BLKComponent } from '../../../framework/blk-component';
import { HoldsFocus } from '../../../framework/box/focus';
import { Deed } from '../../../framework/deed';
import { HomeFrame } from '../home-frame';
import { HomePlayer } from '../player';

/** The city welcomes a new player, who chooses a nickname before anything else. */
@Component({
  selector: 'home-role',
  imports: [FormsModule, HoldsFocus],
  template: `
    @if (shown) {
      <section class="welcome" role="dialog" aria-modal="true" aria-label="创建角色" holdsFocus>
        <img class="town" src="assets/imgs/skyline.svg" alt="" />
        <form (ngSubmit)="updateUserName()">
          <img class="guide" src="assets/imgs/cityGame/guide.webp" alt="" />
          <h2>商途星火</h2>
          <p>欢迎来到这座城市！<br />初次见面，该怎么称呼您？</p>
          <label class="field">
            昵称
            <input
              name="nickname"
              maxlength="15"
              placeholder="请输入昵称"
              autocomplete="off"
              [(ngModel)]="userNickname"
              (ngModelChange)="naming.fault = ''"
            />
          </label>
          <p class="tip" role="alert">{{ naming.fault }}</p>
          <button class="btn yes full" [attr.aria-busy]="naming.running">确定</button>
        </form>
      </section>
    }
  `,
  styleUrl: './home-role.css',
})
export class HomeRole extends BLKComponent {
  shown = false;
  userNickname = '';
  readonly naming = new Deed({ name: 'updateUserName', inForm: true });
  private readonly frame = inject(HomeFrame);
  private readonly player = inject(HomePlayer);

  open(): void {
    this.shown = true;
  }
  async updateUserName(): Promise<void> {
    const nickName = this.userNickname;
    const save = async () => {
      const fault = nickNameFault(nickName);
      if (fault) throw new Failure(fault);
      const { error, result } = await api.user.nikeNameRepeat({ name: nickName });
      if (result?.repeat) throw new Failure('该昵称已经被占用');
      return error ? { error } : changeOwnRecord({ nickName });
    };
    if (!(await this.naming.run<unknown>(save, () => UserData.inst.userInfo.setModified()))) return;
    void this.player.initUser();
    setTimeout(() => void this.frame.tutorial?.initGuide(), 1000);
    this.shown = false;
  }
}
