import { Component } from '@angular/core';
import { ruleText } from '../../core/data/rule-text';
import { serverUrl } from '../../core/settings/deployment';
import { BLKComponent } from '../../framework/blk-component';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** The rules of the small-change auctions, as the operators wrote them. */
@Component({
  selector: 'asymmetric-rule',
  imports: [HtmlPipe, PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar title="规则说明" />
      <main class="stack">
        <section class="card small-print">
          <h3>拍卖规则</h3>
          <div class="lead" [innerHTML]="ruleTitle | html"></div>
          <div [innerHTML]="rule | html"></div>
        </section>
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
  rule = '';
  ruleTitle = '';

  willEnter() {
    void ruleText(this.rulePath).then(({ title, content }) => {
      this.ruleTitle = title ?? this.ruleTitle;
      this.rule = content ?? this.rule;
    });
  }
}
