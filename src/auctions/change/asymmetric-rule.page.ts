/*
 * Fetches the auction rules from the content server each time the page is entered and renders
 * their title and text as HTML. Until there is content, the state widget stands in their place,
 * either loading or showing the failure with a way to retry through the same method.
 */
import { Component } from '@angular/core';
import { type RuleText, ruleText } from '../../core/data/rule-text';
import { serverUrl } from '../../core/settings/deployment';
import { BLKComponent } from '../../framework/blk-component';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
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
          <x-state [loading]="true" [failed]="failure" (retry)="load()" />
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
   * Starts empty, and the template tests its content to choose between the text and the state
   * widget.
   */
  rule: RuleText = {};
  failure = '';

  willEnter() {
    void this.load();
  }
  async load() {
    // Takes the old message away while another attempt is under way.
    this.failure = '';
    const { title, content } = await ruleText(this.rulePath);
    // Content decides, even if the title is missing. A later failure leaves the earlier rules in
    // place, so they stay readable.
    if (content) this.rule = { title, content };
    else this.failure = '规则没有加载出来，请稍后再试';
  }
}
