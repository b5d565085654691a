import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** The rules of the commission for posts and of the holding bonus. */
@Component({
  selector: 'page-bouns-explain',
  imports: [BlkHeaderComponent, PageWrapComponent],
  templateUrl: './bouns-explain.page.html',
  styleUrl: './bouns-explain.page.css',
})
export class BounsExplainPage extends BLKComponent {
  override pageName = 'BounsExplainPage';
}
