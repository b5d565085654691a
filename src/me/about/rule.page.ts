/*
 * Shows the rules and leaves two marks in storage: `isLookHelpPage` on construction,
 * `isShowedAppRule` when `onInit` runs. Neither write is awaited, so the page doesn't wait for
 * storage.
 */
import { Component } from '@angular/core';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** How players earn on the platform. */
@Component({
  selector: 'page-rule',
  imports: [BlkHeaderComponent, PageWrapComponent],
  templateUrl: './rule.page.html',
})
export class RulePage extends BLKComponent {
  override pageName = 'RulePage';

  constructor() {
    super();
    void storage.set(StorageKeys.isLookHelpPage, true);
  }
  protected override onInit() {
    void storage.set(StorageKeys.isShowedAppRule, true);
  }
}
