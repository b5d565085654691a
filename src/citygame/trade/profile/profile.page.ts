/*
 * Shows the player's figure, equipment, buffs and picture, and lets him change clothes, upload a
 * picture and sign out. `initLoadData` refreshes the page when it is entered, on return, and after
 * a change of clothes or picture. The equipment is what the parts share: `loadEquips` keeps the
 * whole list and derives from it the figure, the pieces in `construction` and the list in the
 * sheet. A change isn't drawn in advance; it shows once the equipment has been read again.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { BuffInfo } from '../../../core/api/city-game-company-records';
import type { CityConfig } from '../../../core/api/city-game-player';
import { changeOwnRecord } from '../../../core/data/own-record';
import { UserData } from '../../../core/data/user-data';
import { PhotoProvider } from '../../../core/media/photo-provider';
import { pictureData } from '../../../core/media/picture-data';
import { uploadPicture } from '../../../core/media/upload-picture';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import { Deed } from '../../../framework/deed';
import { onReturn } from '../../../framework/on-return';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { signOut } from '../../../framework/sign-out';
import { choosePhoto } from '../../../framework/widgets/photos/choose-photo';
import { PictureCropperComponent } from '../../../framework/widgets/cropper/picture-cropper.component';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import {
  type BasePlayInfo,
  CityGameData,
  type EquipColumn,
  type EquipPlace,
  type EquipRow,
  cityGameMethod,
} from '../../data';
import { CgPageWrap, CgPopup, CgPopupS, CgWarehouseSolt } from '../../kit';
import { figure, forPlace, wornWith } from './outfit';

/** The player himself: how he looks, what he wears, and what that does for him. */
@Component({
  selector: 'city-game-person',
  imports: [
    CgPageWrap,
    CgPopup,
    CgPopupS,
    CgWarehouseSolt,
    Icon,
    PageBarComponent,
    PictureCropperComponent,
    StateComponent,
  ],
  templateUrl: './profile.page.html',
  styleUrl: './profile.page.css',
})
export class CityGamePerson extends BLKComponent {
  override pageName = 'CityGamePerson';
  userProperty?: BasePlayInfo;
  city?: CityConfig;
  /** The figure among its places, from left to right. */
  construction: EquipColumn[] = cityGameMethod.getEquipSlotConfig();
  figure = figure([]);
  aLLEquipList: EquipRow[] = [];
  readonly readingEquips = new Reading();
  /** What the sheet lists; its title names the place. */
  curEquipPart?: { type: EquipPlace; key: string };
  curEquipList: EquipRow[] = [];
  /** Of everything that is worn. */
  influence?: number;
  buffList?: BuffInfo[];
  readonly readingBuffs = new Reading();
  /** What is to be cut to the player's picture. */
  photo = '';
  readonly dressing = new Deed({ name: 'CityGamePersonChangeEquipLoading' });
  readonly uploading = new Deed({ name: 'updateImgLoading' });
  readonly leaving = new Deed({ name: 'loginoutLoading', inForm: true });
  private readonly photos = inject(PhotoProvider);
  private readonly sheet = viewChild.required<CgPopup>('sheet');
  private readonly avatar = viewChild.required<CgPopup>('avatar');
  private readonly notice = viewChild.required(CgPopupS);
  /**
   * Not required, since there may be no cropper yet; `updateImg` treats that like a picture that
   * isn't ready.
   */
  private readonly cropper = viewChild(PictureCropperComponent);

  constructor() {
    super();
    onReturn(() => this.initLoadData());
  }
  didEnter() {
    void this.initLoadData();
  }
  async initLoadData() {
    // Equipment and buffs aren't awaited: whoever awaits this method waits for the city and the
    // player's base data only.
    void this.loadEquips();
    void this.loadBuffs();
    const [city, player] = await Promise.all([
      CityGameData.inst.userCity.curLocalCity().catch(() => undefined),
      cityGameMethod.getBasePlayInfo().catch(() => null),
    ]);
    // A reading that failed gives undefined or null here, and what was shown before stays.
    this.city = city ?? this.city;
    this.userProperty = player ?? this.userProperty;
  }
  /**
   * The first function gathers the data and the second writes it to the page, so the figure, the
   * places and the sheet all come from one reading.
   */
  loadEquips() {
    return this.readingEquips.run(
      async () => {
        const [{ equipList = [], equipBonusInfo }, user] = await Promise.all([
          answerOf(api.cityGamePlayer.getPlayerEquip({})),
          UserData.inst.userInfo.getData(),
        ]);
        return { equips: await cityGameMethod.getEquipConfigs(equipList), equipBonusInfo, sex: user?.sex };
      },
      ({ equips, equipBonusInfo, sex }) => {
        this.aLLEquipList = equips;
        this.influence = equipBonusInfo?.influence;
        this.figure = figure(equips, sex);
        // A place where nothing is worn gets undefined, which also clears a piece that was taken
        // off since the last reading.
        for (const { config } of this.construction)
          for (const place of config) place.info = equips.find(({ part, isWear }) => isWear && part === place.type);
        // The sheet holds rows of the previous reading. Without this line its button would still
        // offer to take off what is off already.
        if (this.curEquipPart) this.curEquipList = forPlace(equips, this.curEquipPart.type);
      },
    );
  }
  loadBuffs() {
    return this.readingBuffs.run(
      async () => {
        const user = await UserData.inst.userInfo.getData();
        // Without a user nothing is asked, and the undefined leaves the buffs as they are; an
        // answer that has no `buffList` empties them.
        return user ? answerOf(api.cityGameCompany.getBuff({ buffRange: 0, userId: user.id })) : undefined;
      },
      answer => (this.buffList = answer ? (answer.buffList ?? []) : this.buffList),
    );
  }

  pictureOf({ icon }: EquipRow) {
    return pictureData.getPicture(`cityGame/resicon/${icon}.png`);
  }
  /**
   * Before the first reading the list is empty. `curEquipPart` is set nevertheless, so
   * `loadEquips` fills the sheet when the equipment arrives.
   */
  openEquip(place: { type: EquipPlace; key: string }) {
    this.curEquipPart = place;
    this.curEquipList = forPlace(this.aLLEquipList, place.type);
    this.sheet().open();
  }
  async changeEquip(row: EquipRow) {
    // The whole set is sent, not the difference. If 1 and 3 are worn and 2 belongs in the place of
    // 1, putting on 2 sends "3,2", and taking off 1 sends "3".
    const wearEquipIds = wornWith(this.aLLEquipList, row);
    const done = await this.dressing.run(
      () => api.cityGamePlayer.wearEquip({ wearEquipIds }),
      () => {
        cityGameMethod.updateResState(); // the warehouse marks what is worn
        return this.initLoadData();
      },
      row,
    );
    if (done) ignoreSecondTap(); // it would undo that
  }

  async choosePhoto() {
    const photo = await choosePhoto(this.photos);
    if (!photo) return;
    this.photo = photo;
    this.avatar().open();
  }
  async updateImg() {
    // Kept from before the first wait, to tell after the upload whether the same picture is still
    // being cut.
    const { photo } = this;
    // Cut before the user is asked for, so moving the frame during that wait doesn't change what
    // is uploaded.
    const fileData = this.cropper()?.cropped();
    if (!fileData) return this.notice().openNoticeMsg('图片还没有准备好，请稍候再试');
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    const done = await this.uploading.run(async () => {
      // The upload comes first because its code is what the player's record then stores as
      // `headImg`. Without a nickname the file is named by the time alone.
      const { code } = await answerOf(uploadPicture(fileData, `${user.nickName ?? ''}${Date.now()}`));
      return changeOwnRecord({ headImg: code });
    });
    if (!done) return;
    // Comes before `initLoadData`, whose readings call `getData` on this same object.
    UserData.inst.userInfo.setModified();
    if (this.photo === photo) this.avatar().close(); // or he cuts another one by now
    void this.initLoadData();
  }

  toSkill() {
    void pageHelp.push('CityGameSkill');
  }
  logout() {
    signOut(this.leaving);
  }
}
