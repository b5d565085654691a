import { api } from '../../core/api';
import type { GuildUnion } from '../../core/api/guild';
import { UserData } from '../../core/data/user-data';
import { appConfig } from '../../core/settings/app-config';
import { rootStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';

/** Whose logs the player may see: a city that he helps to rule, and the union of his guild. */
export interface UnionAccess {
  areaCode?: string;
  union?: GuildUnion;
}

export async function unionAccess(): Promise<UnionAccess> {
  const [areas, guilds] = await Promise.all([
    api.area.areaCodes({ pageNo: 1, pageSize: 1, filters: [{ iAmTheDeputyLord: true }] }),
    api.guild.unions({ my: true }),
  ]);
  return { areaCode: areas.result?.codes?.[0], union: guilds.result?.unions?.[0] };
}

/** Back to the city under the tabs; a second one would only cost time and memory. */
async function toCitygame() {
  if (!(await UserData.inst.userInfo.getData())) return pageHelp.push('LoginPage');
  const city = rootStack()?.el.firstElementChild?.localName === 'page-city-game-home';
  return city ? rootStack()?.popToRoot() : pageHelp.openOnRoot('CityGameHome');
}

/** What the server's icons may call by name, and nothing else. */
export const iconTargets = ({ areaCode, union }: UnionAccess) => ({
  async toUnionPage() {
    if (areaCode) await pageHelp.push('AreaGuildUnionLogPage', { areaCode });
    if (union) await pageHelp.push('UnionLogPage', { union });
  },
  goTaskPage: () => pageHelp.push('TaskPage'),
  toCityPage: () => pageHelp.push('CityMinePage'),
  toAsymmetryPage: () => pageHelp.push('AsymmetryPage'),
  toUserAuctionPage: () => pageHelp.push('CityMineAuctionListPage'),
  toRedPacketPage: () => pageHelp.push('RedPacketPage'),
  goToChannel: () => pageHelp.push('ChannelPage'),
  toVipRewardLogsPage: () => appConfig.vip_reward_open && pageHelp.push('VipRewardLogsPage'),
  toCitygame,
});
