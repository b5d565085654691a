/*
 * Shows a button that unfolds the list of kinds and hands the picked one to the host. The choice
 * isn't kept here: the host has to turn it into a name and pass that back as `goodsType`, which
 * labels the button and marks the chosen entry by comparing names.
 */
import { Component, input, output } from '@angular/core';
import { imageUrl } from '../../core/media/picture-data';
import { Icon } from '../../theme/icon';
import { type GoodsKind, goodsTypeDetail, nameOfKind } from './kinds';

/** What goods are to be published: one of the kinds that there are. */
@Component({
  selector: 'kind-chooser',
  imports: [Icon],
  template: `
    <button type="button" class="field" [attr.aria-expanded]="showGoodsType" (click)="openChooseType()">
      <span>{{ goodsType() || '请选择您发布商品类型' }}</span><x-icon name="down" />
    </button>
    @if (showGoodsType) {
      <div class="choose">
        @for (kind of goodsTypeDetail; track kind) {
          @let name = nameOfKind(kind, isc2d());
          <button type="button" [class.chosen]="name === goodsType()" (click)="chooseType(kind)">
            <img [src]="imageUrl(kind.backImg)" alt="" />{{ inLines(name) }}
          </button>
        }
      </div>
    }
  `,
  styleUrl: './kind-chooser.component.css',
})
export class KindChooserComponent {
  /** The chosen kind's name, if any. */
  readonly goodsType = input.required<string>();
  /**
   * Decides which of a kind's two names is shown, so it must agree with the host's record or no
   * entry is marked as chosen.
   */
  readonly isc2d = input(false);
  readonly choose = output<GoodsKind>();
  showGoodsType = false;
  protected readonly goodsTypeDetail = goodsTypeDetail;
  protected readonly imageUrl = imageUrl;
  protected readonly nameOfKind = nameOfKind;
  /** The amount has a line of its own. */
  protected readonly inLines = (name: string) => name.replace('元', '元\n');

  /**
   * Also called by the host, and closes the list when it is open.
   */
  openChooseType() {
    this.showGoodsType = !this.showGoodsType;
  }
  chooseType(kind: GoodsKind) {
    this.choose.emit(kind);
    this.showGoodsType = false;
  }
}
