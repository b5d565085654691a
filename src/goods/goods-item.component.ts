/*
 * Draws one record as a card and opens the fitting page on a tap. The wording, price and publisher
 * come from helpers that take the record, so offers and requests share this template. `entrance`
 * decides both where a tap leads and how `mine` is found: set at once in the player's own list,
 * looked up from the user data elsewhere.
 */
import { Component, computed, input } from '@angular/core';
import type { GoodsItem } from '../core/api/goods-records';
import { UserData } from '../core/data/user-data';
import { imageUrl } from '../core/media/picture-data';
import { textOf } from '../core/util/numbers';
import { BLKComponent } from '../framework/blk-component';
import { pageHelp } from '../framework/page-help';
import { isRequest, priceOf, publisherOf, wordsOf } from './words';

/**
 * Goods on a shelf. In the player's own list (`entrance` "edit") a tap leads to their form, elsewhere to their page.
 * What the host puts in stands beside the price.
 */
@Component({
  selector: 'goods-item',
  template: `
    @let it = item();
    @let words = wordsOf(it);
    <button type="button" class="card goods" (click)="toDetailPage()">
      <span class="shot">
        <img [src]="imageUrl(it.backImg)" alt="" loading="lazy" />
        @if (mine) {
          <i class="mark">我的</i>
        }
        @if (entrance() && isDemand()) {
          <i class="mark low">求购</i>
        }
        @if (it.numberOfRemain === 0) {
          <i class="gone">{{ words.gone }}</i>
        }
      </span>
      <b>{{ it.name }}</b>
      <span class="ends note num">
        <span>{{ words.remain }}: {{ textOf(it.numberOfRemain) }}</span>
        <span>{{ words.sale }}: {{ textOf(it.numberOfSale) }}</span>
      </span>
      <span class="cost">
        <b class="price num">{{ priceOf(it) }}</b>
        <ng-content />
      </span>
      @if (!mine && words.publisher) {
        <small class="one">{{ words.publisher }}：{{ publisherOf(it) }}</small>
      }
    </button>
  `,
  styleUrl: './goods-item.component.css',
})
export class GoodsComponent extends BLKComponent {
  override pageName = 'GoodsComponent';
  readonly item = input.required<GoodsItem>();
  readonly entrance = input<'edit' | ''>('');
  /**
   * False until the user is known, so the player's own goods may first appear with their publisher
   * and without the mark.
   */
  mine = false;
  protected readonly isDemand = computed(() => isRequest(this.item()));
  protected readonly imageUrl = imageUrl;
  protected readonly priceOf = priceOf;
  protected readonly publisherOf = publisherOf;
  protected readonly textOf = textOf;
  protected readonly wordsOf = wordsOf;

  protected override onInit() {
    // The own list holds nothing but the player's goods, so no user has to be fetched there.
    if (this.entrance()) this.mine = true;
    else void this.lookWhose();
  }
  private async lookWhose() {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    // Without a user, or when reading one failed, the goods count as somebody else's.
    this.mine = !!user && user.id === this.item().supplierId;
  }
  /** The page gets the record itself: what is traded there shows here, too. */
  toDetailPage() {
    // The form works on a clone of this record, so what is only typed there doesn't show on the
    // card.
    const params = { item: this.item() };
    void (this.entrance() ? pageHelp.push('GoodsDetailEditPage', params) : pageHelp.push('GoodsDetailPage', params));
  }
}
