import { Component, OnInit, input } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { errorText } from '../../core/rpc/error-text';
import { plainText } from '../../core/util/texts';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';

/** The game's first gift packs, and the way to all of them; nothing for a game without any. */
@Component({
  selector: 'game-packs-preview',
  imports: [Icon],
  template: `
    @if (poolList.length) {
      <section class="card">
        <div class="head">
          <h2>游戏礼包</h2>
          <button type="button" class="link" (click)="goToPacksPage()">更多详情<x-icon name="next" /></button>
        </div>
        <ul>
          @for (name of poolList; track $index) {
            <li><x-icon name="gift" />{{ name }}</li>
          }
        </ul>
      </section>
    }
  `,
  styles: `
    .link {
      display: flex;
      align-items: center;
      min-height: var(--tap);
      padding-right: 0;
    }
    ul {
      padding: 0;
      list-style: none;
    }
    li {
      display: flex;
      align-items: center;
      gap: var(--s2);
      min-height: 36px;
    }
  `,
})
export class GamePacksPreviewComponent implements OnInit {
  readonly gameId = input.required<number>();
  /** Their names. */
  poolList: string[] = [];

  private asking?: Promise<void>;

  ngOnInit() {
    void this.checkGamePack();
  }
  /** On every entry: packs come and go. */
  checkGamePack(): Promise<void> {
    this.asking ??= this.load().finally(() => (this.asking = undefined));
    return this.asking;
  }
  private async load() {
    const { error, result } = await api.game.gamePacksPoolList({ pageNo: 1, pageSize: 2, gameId: this.gameId() });
    if (error && !this.poolList.length) pageHelp.alertMsg(`获取礼包失败(${errorText(error)})`);
    if (!error) this.poolList = (result?.list ?? []).map(({ name }) => plainText(name));
  }
  async goToPacksPage() {
    if (await UserData.inst.getIsLogin()) void pageHelp.push('GamePacksPage', { gameId: this.gameId() });
    else pageHelp.alertMsg('请先登录');
  }
}
