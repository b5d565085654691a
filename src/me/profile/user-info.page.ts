/*
 * Lets the player edit his own record and saves it as a whole. initUserData copies the record into
 * userInfoData, the pickers and setters change that copy, and setInfoClick sends it through
 * changeOwnRecord. isNickName and canSelectSex are fixed at loading and say whether the name and
 * the sex were still missing, and so may be chosen. Whether a name is taken is asked after a pause
 * in typing, for the hint in nameRepeat, and again right before saving.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { DeviceData } from '../../core/data/device-data';
import { type LinkedColumn, regionColumns } from '../../core/data/map-files';
import { guessRegion } from '../../core/data/guess-region';
import { changeOwnRecord } from '../../core/data/own-record';
import { UserData } from '../../core/data/user-data';
import { faceUrl } from '../../core/media/picture-data';
import { answerOf, askedFirst } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { isNickNameText, nickNameLength } from '../../core/util/nick-name';
import { dayText } from '../../core/util/time';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { pickDay, pickRegion } from '../../framework/widgets/pickers/pick';
import { Icon } from '../../theme/icon';
import { type Avatar, AvatarComponent } from './avatar.component';
import { regionName, regionParts } from './region';

/** Asks about a name when the player has stopped typing for so long. */
const pauseMS = 1000;

/** The player's own picture, name, sex, birthday and region. Name and sex are chosen once. */
@Component({
  selector: 'page-user-info',
  imports: [AvatarComponent, BlkHeaderComponent, FormsModule, Icon, PageWrapComponent, StateComponent],
  templateUrl: './user-info.page.html',
  styleUrl: './user-info.page.css',
})
export class UserInfoPage extends BLKComponent {
  override pageName = 'UserInfoPage';
  userInfoData = {
    headIconCode: '',
    headIcon: '',
    isNickName: true,
    nickName: '',
    selectSexType: 0,
    canSelectSex: false,
    birthday: '',
    address: '',
  };
  loaded = false;
  readonly reading = new Reading();
  nameRepeat = false;
  readonly sexes = [
    { value: 1, name: '男', icon: 'male' },
    { value: 2, name: '女', icon: 'female' },
  ];
  readonly saving = new Deed({ name: 'setUserInfo', inForm: true });
  /**
   * Empty until the list is read; regionName then makes do with the name of the city.
   */
  private cityColumns: LinkedColumn[] = [];
  private nameTimer?: number;

  protected override onInit() {
    // Neither waits for the other: the region getter works with whatever has arrived.
    void this.getAddressArea();
    void this.initUserData();
  }
  protected override onDestroy() {
    // A question still waiting for its pause would otherwise be sent after the page is gone.
    clearTimeout(this.nameTimer);
  }
  /** Back from the sign-in page. */
  willEnter() {
    // Only after a failed reading, because a new one would overwrite what the player has entered.
    if (this.reading.failure) void this.initUserData();
  }

  /** Fills the form once: what the player changes from then on stays. */
  initUserData() {
    return this.reading.run(
      async () => {
        const user = await pageHelp.userInfoOrToLoginPage();
        // Thrown, so that a missing user counts as a failed reading and willEnter tries again.
        if (!user) throw Failure.forPlayers('登录后可以修改个人信息');
        return user;
      },
      ({ phone, headImg, nickName, sex, birthday, address }) => {
        this.userInfoData = {
          headIconCode: headImg ?? '',
          headIcon: faceUrl(headImg),
          isNickName: !nickName,
          nickName: nickName ?? '',
          selectSexType: sex ?? 0,
          canSelectSex: !sex,
          birthday: birthday ?? '',
          address: address ?? '',
        };
        this.loaded = true;
        if (!address) void this.guessAddress(phone);
      },
    );
  }
  private async guessAddress(phone: string) {
    const guess = await guessRegion(phone);
    this.userInfoData.address ||= guess; // the player may have been faster
  }
  private async getAddressArea() {
    // Without a list this stays an empty array, which selectAddress takes as the sign to ask
    // again.
    this.cityColumns = (await regionColumns.get()) ?? [];
  }

  get region() {
    return regionName(this.userInfoData.address, this.cityColumns);
  }
  setAvatar({ code, picture }: Avatar) {
    // The data URL can be shown at once, while the code is what setInfoClick sends.
    Object.assign(this.userInfoData, { headIcon: picture, headIconCode: code });
  }
  selectUserSex(sex: number) {
    if (this.userInfoData.canSelectSex) this.userInfoData.selectSexType = sex;
  }
  async selectBirthday() {
    const { birthday } = this.userInfoData;
    // Anything but a full date, such as the empty text of a new record, starts the picker at
    // 2000-01-01.
    const day = /^\d{4}-\d\d-\d\d$/.test(birthday) ? birthday : '2000-01-01';
    // Taken from the server's time, since a phone set to a wrong year would shift the last day on
    // offer.
    const max = dayText(DeviceData.inst.timeOfServerMS());
    const chosen = await pickDay({ title: '生日', ok: '确认', min: '1900-01-01', max, day });
    if (chosen) this.userInfoData.birthday = chosen;
  }
  async selectAddress() {
    // The reading begun in onInit may have failed or still be under way.
    if (!this.cityColumns.length) await this.getAddressArea();
    if (!this.cityColumns.length) return pageHelp.alertMessage('加载数据失败');
    const chosen = await pickRegion({ columns: this.cityColumns, chosen: regionParts(this.userInfoData.address) });
    // The deepest level that was chosen counts: 440000, 440300 and a blank district give 440300.
    if (chosen) this.userInfoData.address = chosen.filter(Boolean).at(-1) ?? '';
  }

  checkNikeName() {
    // The old hint belonged to the former text. Each call also cancels the waiting timer, so a
    // name typed without long pauses is asked about once, and an empty one not at all.
    this.nameRepeat = false;
    clearTimeout(this.nameTimer);
    const { nickName: name } = this.userInfoData;
    if (name) this.nameTimer = window.setTimeout(() => void this.checkIsTaken(name), pauseMS);
  }
  private async checkIsTaken(name: string) {
    const { result } = await api.user.nikeNameRepeat({ name });
    // The player may have typed on while the server was asked; an answer about an older name is
    // dropped.
    if (name === this.userInfoData.nickName) this.nameRepeat = !!result?.repeat;
  }
  /** A name that is there already can't be changed, so it is no reason to refuse the rest. */
  private nameIsFine(): boolean {
    const { isNickName, nickName } = this.userInfoData;
    if (!isNickName) return true;
    // The first check that fails gives the only message. Seven Chinese characters count 14 and
    // pass, eight count 16 and don't.
    if (!nickName.trim()) tell('修改信息失败', '昵称不能为空');
    else if (!isNickNameText(nickName)) pageHelp.alertMessage('昵称仅为数字、字母、汉字构成');
    else if (nickNameLength(nickName) > 14) pageHelp.alertMessage('昵称长度不能超过14,一个汉字为两个字符');
    else return true;
    return false;
  }

  async setInfoClick() {
    if (this.saving.running || !this.nameIsFine()) return;
    // Read before the first wait, so that changes made while the request runs don't get into it.
    const { isNickName, nickName, headIconCode: headImg, birthday, selectSexType: sex, address } = this.userInfoData;
    const info = { nickName, headImg, sex, birthday, address: address || undefined };
    const change = () => changeOwnRecord(info, { notAllowed: '不允许修改信息', needsWord: true });
    // Filled within save and read after the run, whose own answer doesn't tell a taken name from a
    // finished change.
    let isTaken: boolean | undefined;
    const save = async () => {
      if (!isNickName) return change();
      // Asked again although checkIsTaken may have done so: its timer may not have fired yet, or
      // its answer may still be on the way.
      ({ repeat: isTaken } = await askedFirst(answerOf(api.user.nikeNameRepeat({ name: nickName }))));
      // The empty object counts as an answer, so that a taken name isn't reported below as a
      // failed save.
      return isTaken ? {} : change();
    };
    const done = await this.saving.run(save, () => UserData.inst.userInfo.setModified());
    // When it is unsure how the save ended, the title stays empty instead of saying that it
    // failed.
    if (!done) return tell(this.saving.unsure ? '' : '修改信息失败', this.saving.fault);
    if (isTaken) {
      this.nameRepeat = true;
      return tell('温馨提示', '该昵称已被注册');
    }
    // The player may confirm when another page is in front, and pop would then close that one.
    tell('', '修改信息成功', () => this.nav?.activePage === this && void pageHelp.pop());
  }
}

/**
 * A tap beside the box doesn't close it, so that the way on leads through the button, which runs
 * then.
 */
const tell = (title: string, subTitle: string, then?: () => unknown) =>
  CommonAlert.inst.createAlert({
    title,
    subTitle,
    enableBackdropDismiss: false,
    button1: { text: '确定', handler: () => void then?.() },
  });
