/*
 * Lists a guild's awards page by page and lets the player claim those that wait. The server's
 * awards become rows that carry their own claim state, and the template chooses button, label or
 * neither from `awardVal` and `status`. A claim changes its row at once; the list is read again
 * where the row may no longer match the server.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GuildAward } from '../../core/api/guild';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { formatDateMS } from '../../core/util/format-date';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';

/**
 * By `awardType`. A type that isn't here leaves the row without a title.
 */
const titles: Record<number, string> = { 1: '升级奖励', 2: '排行奖励', 3: '其它奖励', 4: '升级说明' };

interface GuildAwardRow {
  id: number;
  title?: string;
  time: string;
  /** Rich text. */
  content: string;
  /** 0: there is nothing to claim. */
  awardVal: number;
  /** Waits to be claimed. */
  status: boolean;
  /**
   * One for each row: the busy mark and the fault's text come from the award that was pressed.
   */
  readonly claiming: Deed;
}
/**
 * The server's `status` 0 means unclaimed and turns into true here. A missing value becomes 0, so
 * such an award shows neither button nor label.
 */
const rowOf = ({ id, awardType, grantTimeMS, content, value, status }: GuildAward): GuildAwardRow => ({
  id,
  title: titles[awardType],
  time: formatDateMS(grantTimeMS, 'yyyy-MM-dd'),
  content,
  awardVal: value || 0,
  status: status === 0,
  claiming: new Deed({ name: 'drawGuildAward', inForm: true }),
});

/** What a guild has brought the player, each to be claimed once. */
@Component({
  selector: 'page-reward-list',
  imports: [BlkHeaderComponent, HtmlWordsPipe, PagedEndComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header title="领取奖励" />
      <main class="stack">
        @for (award of list.rows; track award.id) {
          <article class="card prize" [class.ready]="award.awardVal && award.status">
            <b>{{ award.title }}</b>
            <small class="num end">{{ award.time }}</small>
            <div [innerHTML]="award.content | htmlWords"></div>
            @if (award.awardVal && award.status) {
              <button
                type="button"
                class="btn yes small"
                [attr.aria-busy]="award.claiming.running"
                (click)="getRewardClick(award)"
              >
                领取
              </button>
            } @else if (award.awardVal) {
              <span class="btn small off">已领取</span>
            }
          </article>
        }
        <paged-end auto [list]="list" [end]="list.rows.length ? '没有更多' : '暂无数据'" />
      </main>
    </page-wrap>
  `,
  styles: `
    /* An award that waits has a gold edge, like everything that can be collected. */
    .prize {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      align-items: center;
      gap: 2px var(--s3);
    }
    .prize > div {
      color: var(--text-2);
      overflow-wrap: anywhere;
    }
    .prize.ready {
      box-shadow:
        0 0 0 1.5px var(--gold),
        0 2px 0 1.5px var(--gold-lo);
    }
  `,
})
export class RewardListPage extends BLKComponent {
  override pageName = 'RewardListPage';
  readonly params = pageParams<{ guId: number }>({ guId: '公会' });
  /**
   * Fifteen rows a page. The list says `pageNum` where the server wants `pageNo`.
   */
  readonly list = new PagedList<GuildAwardRow>(15, async ({ pageNum: pageNo, pageSize }) => {
    const { guId } = this.params;
    return pageOf((await answerOf(api.guild.getGuildAwardList({ guId, pageNo, pageSize }))).rst, rowOf);
  });

  async getRewardClick(award: GuildAwardRow) {
    const { claiming, id } = award;
    // Empty when the claim failed, and also when none was started because one is running; `fault`
    // tells the two apart below.
    const claimed = await claiming.run(() => api.guild.drawGuildAward({ id }), this.changed);
    // A truthy `rst` means success: `status` turns false and the button gives way to the label
    // "已领取".
    if (claimed) award.status = !claimed.result?.rst;
    if (!claimed && !claiming.fault) return; // it runs already
    const subTitle = claimed ? `领取奖励${claimed.result?.rst ? '成功' : '失败'}` : claiming.faultOf('领取奖励失败，');
    pageHelp.alert({ subTitle, enableBackdropDismiss: false, buttons: ['确定'] });
    // After a success the row is right already. A refusal reads the list again, and so does a
    // failure that leaves open whether the claim got through; a plain failure keeps the rows for
    // another try.
    if (claimed ? !claimed.result?.rst : claiming.unsure) void this.list.restart(); // it may be claimed already
  }
  /**
   * An award may change either balance, so both are marked as out of date.
   */
  private readonly changed = () => {
    for (const type of [TokenType.QXT, TokenType.QXS]) TokenData.inst.getUserTokenInfoItem(type).setModified();
  };
}
