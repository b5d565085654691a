import { Component, OnInit, input, output } from '@angular/core';
import { api } from '../../core/api';
import type { RankRewardConfig } from '../../core/api/rank';
import { ruleText } from '../../core/data/rule-text';
import { TokenType } from '../../core/enums/token-type';
import { appConfig } from '../../core/settings/app-config';
import { answerOf } from '../../core/rpc/answer-of';
import { BoxComponent } from '../../framework/box/box.component';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import type { Board } from './boards';

/** What a board's places are worth, and by which rules. */
@Component({
  selector: 'rank-rule',
  imports: [BoxComponent, CalculateQxtPipe, HtmlPipe, PagedScrollComponent],
  template: `
    <x-box [large]="true" [title]="board().ruleTitle" (shut)="shut.emit()">
      <div class="rule" [innerHTML]="rule | html"></div>
      <b>榜单奖励：</b>
      <paged-scroll [list]="rewards" end="没有更多">
        <div class="table">
          <div class="tr th">
            <span>排名</span><span>奖励（{{ unit }}）</span>
          </div>
          @for (reward of rewards.rows; track reward) {
            <div class="tr">
              <span>第{{ reward.ranking }}名</span><span class="num">{{ reward.rewardValue | calculateQxt }}</span>
            </div>
          }
        </div>
      </paged-scroll>
    </x-box>
  `,
  styles: `
    x-box {
      --popup-height: 500px;
    }
    .rule {
      flex: 0 1 auto;
      min-height: 48px;
      overflow-y: auto;
    }
    .rule:empty {
      min-height: 0;
    }
    .rule ::ng-deep p {
      margin: 0 0 var(--s2);
    }
    paged-scroll {
      flex: 1 0 180px;
      margin-top: var(--s2);
      border: 1px solid var(--line);
    }
    .table {
      --cols: 1fr 1fr;
      text-align: center;
    }
    .tr {
      min-height: 38px;
    }
  `,
})
export class RankRuleComponent implements OnInit {
  readonly board = input.required<Board>();
  readonly shut = output();
  rule = '';
  readonly rewards = new PagedList<RankRewardConfig>(11, async page => {
    const query = { type: this.board().type, ...sliceOf(page) };
    return (await answerOf(api.rank.rewardConfig(query))).list ?? [];
  });

  ngOnInit() {
    void this.rewards.more();
    const url = `${appConfig.offlineRankingRuleUrl}rule_${this.board().type}.json`;
    void ruleText(url).then(({ content = '' }) => (this.rule = content));
  }
  /** What the rewards are paid in. */
  get unit() {
    const ticker = TokenType[this.rewards.rows[0]?.rewardType ?? TokenType.QXT];
    return (appConfig.NAMES as Record<string, string>)[ticker] ?? '';
  }
}
