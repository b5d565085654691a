import { Component } from '@angular/core';
import { pictureData } from '../../core/media/picture-data';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';

/** By `pageType`: the picture, the flag that says whether it is still due, and where its button leaves the picture free. */
const intros = new Map([
  ['homeNoLogin', ['homeNoLogin', 'homePageNoLogin', 'right']],
  ['homeLogin', ['homeLogin', 'homePageLogin', 'low']],
  ['gameList', ['gameListIntro', 'gamePageIntro', 'right']],
  ['gameData', ['gameDetail', 'gameDataIntro', 'left low']],
  ['contactIntro', ['contactIntro', 'contactIntro', 'right']],
  ['guildIntro', ['guildIntro', 'guildIntro', 'left']],
  ['guildDataIntro', ['guildDetail', 'guildDataIntro', 'right']],
  ['joinGuildIntro', ['joinGuildIntro', 'joinGuildIntro', 'right']],
  ['myGameList', ['myGameListIntro', 'myGamePageIntro', 'right']],
]);
const PATIENCE_MS = 60_000;

/** Introduces one screen with a picture, once: then its flag is down. */
@Component({
  selector: 'page-first-intro',
  template: `
    <div class="page city">
      @if (bgImg) {
        <img [src]="bgImg" alt="" (error)="closeModal()" />
        <button type="button" class="btn yes {{ place }}" (click)="closeModal()">知道了</button>
      }
    </div>
  `,
  styleUrls: ['./picture.css', './first-intro.page.css'],
})
export class FirstIntroPage extends BLKComponent {
  override pageName = 'FirstIntroPage';
  readonly params = pageParams<{ pageType: string } | undefined>();
  bgImg = '';
  place = '';

  protected override onInit() {
    const intro = intros.get(this.params?.pageType ?? '');
    if (!intro) return this.closeModal();
    const [picture, flag, place] = intro;
    this.bgImg = pictureData.getPicture(`introduceBeta/${picture}.jpg`);
    this.place = place;
    void this.setSeen(flag);
    this.setInterval(() => this.closeModal(), PATIENCE_MS);
  }
  private async setSeen(flag: string) {
    const isNeedIntro = await storage.get<Record<string, boolean>>(StorageKeys.isNotFirstIntro);
    await storage.set(StorageKeys.isNotFirstIntro, { ...isNeedIntro, [flag]: false });
  }
  /** Itself, and not what is in front of the player: it may not have come up yet. */
  closeModal() {
    void (pageHelp.sharedWayOut() ?? this.nav?.pop());
  }
}
