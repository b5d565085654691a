/*
 * Loads a named group of icons from the server and shows them as buttons, each of which opens its
 * target through pageHelp. If the group has the union icon, the list is held back for up to two
 * seconds while the player's access is asked for. The template then hides that icon unless the
 * access names a city or a union, and the same access goes into the targets at a tap.
 */
import { Component, input } from '@angular/core';
import { type ImageLinkRecord, mediaData } from '../../core/data/media-data';
import { waitForMS } from '../../core/util/promises';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Dot } from '../../framework/widgets/dot.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { type UnionAccess, iconTargets, unionAccess } from './icon-targets';

/** Only for those who may see a union's logs. */
const unionIcon = '公会联盟';
/** So long the icons wait for it: later it comes last, so that none moves under the finger. */
const patienceMS = 2000;

/** The server's icons of a group; each leads somewhere. */
@Component({
  selector: 'icon-grid',
  imports: [Dot, StateComponent],
  template: `
    <div class="grid">
      @for (icon of icons; track icon) {
        @if (icon.name !== unionIcon || access.areaCode || access.union) {
          <button
            type="button"
            [dot]="marks()(icon)"
            [class.late]="isLate && icon.name === unionIcon"
            (click)="turnPage(icon)"
          >
            <img [src]="icon.url" alt="" />{{ icon.name }}
          </button>
        }
      }
    </div>
    @if (icons?.length === 0) {
      <x-state failed="图标没有加载成功，请检查网络" (retry)="initImageLink()" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    /* Two rows, before they are there, too */
    .grid:empty {
      height: calc(172px * var(--zoom));
    }
    .late {
      order: 1;
    }
    x-state {
      margin-top: calc(-172px * var(--zoom));
    }
  `,
})
export class IconGridComponent extends BLKComponent {
  readonly groupName = input.required<string>();
  /** Whether an icon has a red dot. */
  readonly marks = input<(icon: ImageLinkRecord) => boolean>(() => false);
  /**
   * The template sees members of the class only, hence this copy of the constant.
   */
  readonly unionIcon = unionIcon;
  /**
   * Undefined while loading, which shows neither icons nor an error; an empty list brings the
   * retry message.
   */
  icons?: ImageLinkRecord[];
  access: UnionAccess = {};
  /**
   * True if the access came after the icons were shown; the union icon then goes last by CSS
   * order.
   */
  isLate = false;

  protected override onInit() {
    void this.initImageLink();
  }
  async initImageLink() {
    this.icons = undefined;
    // A failed request ends as an empty list, so it gets the same retry message as an empty group.
    const icons = await mediaData.imageLinks(this.groupName()).catch(() => []);
    if (icons.some(({ name }) => name === unionIcon)) {
      const access = unionAccess().then(access => {
        // Icons already set mean that the two seconds were over before this answer; this must be
        // read before anything else sets them.
        this.isLate = !!this.icons;
        this.access = access;
      });
      await Promise.race([access, waitForMS(patienceMS)]);
    }
    this.icons = icons;
  }
  turnPage({ linkType, link }: ImageLinkRecord) {
    void pageHelp.toLink(linkType, link, iconTargets(this.access));
  }
}
