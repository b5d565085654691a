import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import { CommonData } from '../../core/data/common-data';
import { imageUrl } from '../../core/media/picture-data';
import { Failure } from '../../core/rpc/failure';
import { hidePhone } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { type ShareIntoData, shareLinkOf } from '../sharing/share-link';
import type { Share } from '../sharing/share';
import { prizeRand } from './share-texts';

export interface PosterParams {
  /** "global", "game" or "city"; other pages of the mining tab name none. */
  type?: string;
  /** The game's id or the city's area code. */
  typeId?: string;
  /** `ShareIntoData`: which page the invitation to a game opens. */
  shareInto?: unknown;
}
/** What the server calls the kinds of posters. */
const InvitePictureType: Record<string, 0 | 1 | 2> = { global: 0, game: 1, city: 2 };
const codeTypes: Record<string, string> = { game: 'gameCode', city: 'cityCode' };

/** What somebody who scans the poster gets to, and what is sent along with it. */
export class Invitation {
  private readonly type: string;
  private readonly typeId: string;
  private readonly game?: ShareIntoData;

  constructor({ type, typeId, shareInto }: PosterParams = {}) {
    this.type = type ?? 'global';
    this.typeId = type ? String(typeId ?? '0') : '0';
    if (type === 'game') this.game = shareInto as ShareIntoData | undefined;
  }

  /** Whoever registers there becomes the player's friend, also through a page that leaves that out elsewhere. */
  async link(user: UserInfoRecord): Promise<string> {
    if (this.game) return shareLinkOf(this.game, user.inviteCode);
    return CommonData.getInviteUrl({ type: codeTypes[this.type] ?? this.type, typeId: this.typeId });
  }
  /** Another text at every share. */
  words({ phone }: UserInfoRecord): Pick<Share, 'title' | 'description'> {
    if (this.game) return { title: this.game.title, description: this.game.message };
    return { title: `${hidePhone(phone)} 邀请您下载QXORA`, description: prizeRand() };
  }
  /** The picture behind code and slogan, and whether white text can be read on it. */
  async background(): Promise<{ address: string; isDark: boolean }> {
    const type = InvitePictureType[this.type] ?? 0;
    const { data } = await answerOf(api.picture.getInviteInfo({ type, typeId: this.typeId }));
    if (!data?.[0]) throw new Failure('背景加载失败！');
    return { address: imageUrl(data[0].location), isDark: data[0].fontColor === 2 };
  }
}
