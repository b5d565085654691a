/*
 * Reads the token rules from the common configuration and turns them into the names, sizes and
 * caps that the text needs. `initConfig` stores the rules once at the start, and the getters work
 * from that list whenever they are read, giving no text while it is missing. No login is asked for
 * here.
 */
import { Component } from '@angular/core';
import type { RedPacketTokenRule } from '../../core/api/system-x';
import { CommonData } from '../../core/data/common-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure } from '../../core/rpc/failure';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';

/** How red packets work, with the limits of now. */
@Component({
  selector: 'page-red-packetrule',
  imports: [BlkHeaderComponent, PageWrapComponent, StateComponent],
  templateUrl: './red-packetrule.page.html',
})
export class RedPacketrulePage extends BLKComponent {
  override pageName = 'redPacketRulePage';
  hongbaoType?: readonly RedPacketTokenRule[];
  readonly reading = new Reading();
  protected readonly textOf = textOf;

  protected override onInit() {
    void this.initConfig();
  }
  initConfig() {
    return this.reading.run(
      () => CommonData.inst.commonConfig.getData(),
      config => {
        const tokens = config?.hongbao?.tokens;
        // Missing and empty lists both fail, so `hongbaoType` holds at least one rule once it is
        // set.
        if (!tokens?.length) throw new Failure('获取数据失败');
        this.hongbaoType = tokens;
      },
    );
  }
  nameOf({ tokenType }: RedPacketTokenRule) {
    // Indexing the enum by its value gives the member's name, such as 'QXT'; cash gets a Chinese
    // word instead.
    return tokenType === TokenType.CNY ? '现金' : TokenType[tokenType];
  }
  /** From the first token's fewest parts to the second one's most. */
  get sizes() {
    // With a single token `second` falls back to `first`, so limits of 1 and 100 parts give
    // "1-100". Tokens after the second aren't looked at, and without rules the result is
    // undefined.
    const [first, second = first] = this.hongbaoType ?? [];
    return first && `${textOf(first.minSize)}-${textOf(second.maxSize)}`;
  }
  /** Each token has a cap of its own, if any. */
  get caps() {
    return (this.hongbaoType ?? [])
      .filter(({ maxFeedbackValue }) => maxFeedbackValue != null)
      .map(({ tokenType, maxFeedbackValue }) =>
        tokenType === TokenType.CNY ? `${maxFeedbackValue}元` : `${maxFeedbackValue}${TokenType[tokenType]}`,
      )
      .join('或');
  }
}
