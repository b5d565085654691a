/*
 * Lists the transfers of one token, narrowed to a direction the player picks. The list takes its
 * query from a closure, so the `tokenType` input and `transferType` are read when that closure
 * runs, not when the component is built. A tap on a direction stores the choice, empties the rows
 * and then restarts the list.
 */
import { Component, input } from '@angular/core';
import type { TransferLogQuery } from '../../core/api/wallet';
import type { TokenType } from '../../core/enums/token-type';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { ledgerList } from './ledger-list';
import { toLedgerRow } from './ledger-rows';

type Direction = TransferLogQuery['transferType'];

/** A token's ledger under its title, with a choice of direction. The page calls `restart` whenever it is entered. */
@Component({
  selector: 'wallet-ledger',
  imports: [HtmlWordsPipe, Icon, PagedEndComponent, Veil],
  templateUrl: './wallet-ledger.component.html',
  styleUrl: './wallet-ledger.component.css',
})
export class WalletLedgerComponent extends BLKComponent {
  override pageName = 'WalletLedgerComponent';
  readonly title = input.required<string>();
  readonly tokenType = input.required<TokenType>();
  readonly directions: { text: string; type: Direction }[] = [
    { text: '全部', type: 0 },
    { text: '收入', type: 1 },
    { text: '消耗', type: 2 },
  ];
  transferType: Direction = 0;
  showScreenBox = false;
  /**
   * Wrapped in a function because a required input has no value while the fields are being
   * initialised: reading `tokenType()` right here would throw.
   */
  readonly list = ledgerList(25, () => ({ tokenType: this.tokenType(), transferType: this.transferType }), toLedgerRow);

  restart() {
    void this.list.restart();
  }
  screenSelectClick(type: Direction) {
    this.showScreenBox = false;
    // Stored before `restart`, so that the new query finds it.
    this.transferType = type;
    this.list.rows = []; // they would pass for the answer
    this.restart();
  }
}
