/*
 * Lists those who want to join a guild and sends the decisions about them, for one row or for all
 * the loaded rows at once. Both ways go through `check`, which sends the request, tells the player
 * the outcome and returns the server's code; the callers then mark the row or load the list anew.
 * Rows are marked only after an answer, never in advance. A separate deed switches whether
 * applications need a decision at all.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GuildMemberInfo } from '../../core/api/guild';
import { GuildData } from '../../core/data/guild-data';
import {
  CheckTypeCode,
  GuildAppointRemoveCode as Code,
  GuildMemberCheckTypeCode as Check,
} from '../../core/enums/guild';
import { faceUrl } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { inOrder } from '../../core/util/records';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { Veil } from '../../framework/box/veil.directive';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { FoldedPipe } from '../../framework/pipes/folded.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { auditOutcome } from './posts';
import { Icon } from '../../theme/icon';

interface Applicant extends Pick<GuildMemberInfo, 'id' | 'nickName' | 'gameLevel'> {
  /**
   * Taken from `uId`. Decisions name the applicant by this, not by `id`.
   */
  u_id: number;
  logo: string;
  passed: boolean;
  refused: boolean;
  /** Withdrawn, or decided by somebody else. */
  gone: boolean;
}
const rowOf = ({ id, uId, nickName, icon, gameLevel }: GuildMemberInfo): Applicant => ({
  ...{ id, nickName, gameLevel, u_id: uId, logo: faceUrl(icon) },
  ...{ passed: false, refused: false, gone: false },
});
/**
 * A row is open until one of the three flags is set, and nothing here clears a flag again; only a
 * reload brings fresh rows.
 */
const isOpen = ({ passed, refused, gone }: Applicant) => !passed && !refused && !gone;

/** Who wants to join the guild; its officers decide, and whether they want to. */
@Component({
  selector: 'page-member-audit',
  imports: [BlkHeaderComponent, FoldedPipe, Icon, PagedEndComponent, PageWrapComponent, Veil],
  templateUrl: './member-audit.page.html',
  styles: `
    .asks {
      --cols: auto minmax(0, 1fr) auto minmax(116px, auto);
    }
    .asks .end {
      display: flex;
      justify-content: flex-end;
      gap: var(--s1);
    }
    .asks .btn {
      min-width: calc(52px * var(--zoom));
    }
  `,
})
export class MemberAuditPage extends BLKComponent {
  override pageName = 'MemberAuditPage';
  /**
   * `isExamine` may be absent. It then differs from CHECK_PASS, so the page starts as if the guild
   * decides on applications.
   */
  readonly params = pageParams<{ guId: number; isExamine?: CheckTypeCode }>({ guId: '公会' });
  readonly guId = this.params.guId;
  /** The guild decides on applications; otherwise everybody joins at once. */
  examineOrNoExamine = this.params.isExamine !== CheckTypeCode.CHECK_PASS;
  showHeadMoreBox = false;
  readonly deciding = new Deed({ name: 'checkCuildMember', inForm: true });
  readonly switching = new Deed({ name: 'setExamine', inForm: true });
  /**
   * Loads 8 at a time in two steps: first the ids of a page, then the records for them.
   */
  readonly list = new PagedList<Applicant>(8, async ({ pageNum: pageNo, pageSize }) => {
    const { guId } = this;
    // A missing list counts as empty, and without ids the second request is spared.
    const { rst: ids = [] } = await answerOf(api.guild.getGuildMemberList({ guId, type: 1, pageNo, pageSize }));
    if (!ids.length) return [];
    const { rst } = await answerOf(api.guild.getGuildMemberInfoByIds({ guId, ids }));
    // The records are put in the order of the ids. `came` counts the ids, not the records: with 8
    // ids and 7 records it is still 8, a full page.
    return { ...pageOf(inOrder(rst, ids), rowOf), came: ids.length };
  });

  get hasOpen() {
    return this.list.rows.some(isOpen);
  }
  /**
   * An Angular template reaches only members of its class, hence this second name for the function
   * above.
   */
  protected readonly isOpen = isOpen;

  auditPass(row: Applicant) {
    return this.decide(row, Check.GUILD_MEMBER_PASS);
  }
  rejectAudit(row: Applicant) {
    return this.decide(row, Check.GUILD_MEMBER_REJECT);
  }
  /**
   * Two codes change the row: the application no longer exists, or the decision was carried out.
   * After any other code, or none, the row stays open and can be decided again.
   */
  private async decide(row: Applicant, type: Check) {
    const code = await this.check([row], type);
    if (code === Code.GUILD_APPLY_NO_EXIST) row.gone = true;
    if (code === Code.GUILD_APPOINT_REMOVE_SUCCESS) row[type === Check.GUILD_MEMBER_PASS ? 'passed' : 'refused'] = true;
    if (!isOpen(row)) this.list.movedUp();
  }
  /** Those on show; who came later or stands further down isn't refused unseen. */
  async refuseAll() {
    const open = this.list.rows.filter(isOpen);
    // While the list is being renewed its rows may be about to change, so nothing is refused then.
    if (!open.length || this.list.renewing) return;
    const code = await this.check(open, Check.GUILD_MEMBER_REJECT);
    // A vanished application also leads to a reload, since the rows on show are out of date. After
    // other answers they stay as they are.
    if (code !== Code.GUILD_APPOINT_REMOVE_SUCCESS && code !== Code.GUILD_APPLY_NO_EXIST) return;
    // Awaited, so that the second tap is ignored from the moment the new rows are there, not from
    // before.
    await this.list.restart();
    ignoreSecondTap(); // it would refuse those who have taken their place
  }
  /** The server's answer; the player has heard of it. */
  private async check(rows: Applicant[], type: Check): Promise<Code | undefined> {
    const { deciding, guId } = this;
    const toIds = rows.map(({ u_id }) => u_id);
    const call = () => api.guild.checkCuildMember({ guId, toIds, type });
    // The first applicant's id goes along with the deed, for a whole batch too. `rows` must
    // therefore not be empty; `refuseAll` sees to that before it calls.
    const done = await deciding.run(call, () => GuildData.inst.guildChanged(guId, 'changed'), rows[0].u_id);
    // Nothing is said in this case, and the undefined code makes both callers leave their rows
    // alone.
    if (deciding.silent) return undefined;
    const code = done?.result?.rst;
    if (code === Code.GUILD_APPOINT_REMOVE_SUCCESS) pageHelp.toast('操作成功', 1500);
    else this.tell(done ? auditOutcome(code) : deciding.faultOf('操作失败，'));
    // Where the outcome is unsure, the rows can't be trusted to show it, so the list is asked for
    // again. Nobody waits for that.
    if (deciding.unsure) void this.list.restart();
    return code;
  }
  private tell(message: string) {
    pageHelp.alert({ title: '温馨提示', message, buttons: ['确定'] });
  }

  async examineClick(isExamine: CheckTypeCode) {
    const { switching, guId: id } = this;
    const changed = () => GuildData.inst.guildChanged(id, 'changed');
    const done = await switching.run(() => api.guild.updateGuildInfo({ id, isExamine }), changed);
    // Without an answer the player hears of it only if there is a fault to tell, and the box at
    // the head stays as it was.
    if (!done) return switching.fault ? this.tell(switching.faultOf('设置失败，')) : undefined;
    this.showHeadMoreBox = false;
    // The setting on show changes only when the server has answered 0; until then the old one
    // stands.
    if (done.result?.updateGuildRst === 0) this.examineOrNoExamine = !!isExamine;
    else pageHelp.alert({ subTitle: '权限不足!', enableBackdropDismiss: false, buttons: ['确定'] });
  }
}
