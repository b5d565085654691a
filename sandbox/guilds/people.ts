import type { GuildMemberInfo } from '../../src/core/api/guild';
import { GuildPositionCode } from '../../src/core/enums';

/** Who plays a partner game without a life in the city. Nobody has the name of somebody else in his game. */
const surnames = [...'王李张刘陈杨黄赵吴周徐孙马朱胡郭何高罗郑梁谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕'];
const given = (
  '子衿 清欢 听澜 望津 知夏 念安 南栀 北辰 书白 青禾 初霁 慕云 星野 若水 景行 怀瑾 时雨 栖迟 予安 长风 ' +
  '晚舟 听雪 远山 秋池 云归 照影 半夏 平川 采薇 鹿鸣 观棋 梦泽 亦舒 松亭 素秋 明川 沉璧 扶光 临渊 折柳 ' +
  '问渠 拾光 停云 千帆 灵犀 晨曦 向晚 空山 流萤 逐月'
).split(' ');

export interface Member extends GuildMemberInfo {
  /** When his post was last changed. */
  changedMS?: number;
}

let memberships = 0;
export const membership = (
  player: Pick<Member, 'uId' | 'nickName' | 'icon'> & Partial<Member>,
  position = GuildPositionCode.GUILD_MEMBER,
): Member => ({
  id: ++memberships,
  ...{ vipLevel: 0, gameLevel: 1, position },
  ...{ contributionNowDay: 0, contributionYesDay: 0, contributionWeek: 0, contributionTotal: 0 },
  ...player,
});

/** The n-th of them. */
export function fellow(n: number, position?: GuildPositionCode): Member {
  const row = Math.floor(n / surnames.length);
  const column = n % surnames.length;
  const face = `${n % 2 ? 'woman' : 'man'}-${1 + ((n * 5) % 14)}.png`;
  const nickName = surnames[column] + given[(row + 3 * column) % given.length];
  const levels = { vipLevel: (n * 3) % 7 === 0 ? 2 : n % 3 === 0 ? 1 : 0, gameLevel: 2 + ((n * 11) % 44) };
  return membership({ uId: 30_000 + n, nickName, icon: face, ...levels }, position);
}
/** He has a life on the platform, where somebody plays as him. */
export const isFellow = ({ uId }: Member) => uId >= 30_000;
