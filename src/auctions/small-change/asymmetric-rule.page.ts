/*
 * Fetches the rule text as JSON from the content server and draws its title and content as HTML.
 * The state widget stands in until there is content, and its retry runs the same load as entering
 * the page does.
 */
import { Component } from '@angular/core';
import { type RuleText, ruleText } from '../../core/data/rule-text';
import { Failure } from '../../core/rpc/failure';
import { serverUrl } from '../../core/settings/deployment';
import { BLKComponent } from '../../framework/blk-component';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { Reading } from '../../framework/reading';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';

/** The rules of the small-change auctions, as the operators wrote them. */
@Component({
  selector: 'asymmetric-rule',
  imports: [HtmlPipe, PageBarComponent, PageWrapComponent, StateComponent],
  template: `
    <page-wrap>
      <page-bar title="规则说明" />
      <main class="stack">
        @if (rule.content) {
          <section class="card small-print">
            <h3>拍卖规则</h3>
            <div class="lead" [innerHTML]="rule.title | html"></div>
            <div [innerHTML]="rule.content | html"></div>
          </section>
        } @else {
          <x-state [loading]="true" [failed]="reading.failure" (retry)="load()" />
        }
      </main>
    </page-wrap>
  `,
  styles: `
    .lead {
      color: var(--bad);
      font-weight: 600;
    }
    div ::ng-deep p {
      margin: var(--s1) 0;
    }
  `,
})
export class AsymmetricRulePage extends BLKComponent {
  override pageName = 'AsymmetricRulePage';
  readonly rulePath = serverUrl('contentServer', '/staticpage/auction_rule/asymmetric_rule.json');
  /**
   * Empty at first: the missing content is what keeps the state widget on show.
   */
  rule: RuleText = {};
  readonly reading = new Reading();

  willEnter() {
    // Entering again loads again, while text that has already come stays on screen.
    void this.load();
  }
  load() {
    return this.reading.run(
      () => ruleText(this.rulePath),
      rule => {
        // Thrown before the assignment, so an answer without content can't replace a text already
        // on show.
        if (!rule.content) throw new Failure('规则没有加载出来，请稍后再试');
        this.rule = rule;
      },
    );
  }
}
