import { chineseName, paragraph, pictureUrl, whole } from './random';

type Answer = (params: never) => Promise<{ result: unknown }>;
const answer =
  <P>(make: (params: P) => unknown) =>
  async (params: P) => ({ result: make(params) });

const page = ({ pageNo, pageSize }: { pageNo: number; pageSize: number }) => {
  const from = 2 * pageNo;
  return Array.from({ length: Math.max(0, pageSize * pageNo - from + 1) }, (_, i) => from + i);
};
/** Writes the rows to the console, too, so that they can be compared with the screen. */
function logged<T>(label: string, rows: T): T {
  console.log(label, rows);
  return rows;
}

/**
 * Made-up answers for development, by namespace and method as they are named on the wire. While `netConfig.openMock`
 * is on they stand in for the server; methods without one still go there.
 */
export const rpcApiMock: Record<string, Record<string, Answer | undefined> | undefined> = {
  user: {
    isLogin: answer(() => ({ state: true })),
    getInviteExtraTotal: answer(() => ({
      totalQXS1: whole(0, 1000),
      totalQXS2: whole(0, 1000),
      totalQXT1: whole(0, 1000),
      totalQXT2: whole(0, 1000),
    })),
    getInviteExtraDetail: answer(() => {
      const inviterId = whole(1, 1000);
      const row = () => ({
        inviterId,
        slaveId: whole(1, 1000),
        extraQXS1: whole(0, 1000),
        extraQXS2: whole(0, 1000),
        extraQXT1: whole(0, 1000),
        extraQXT2: whole(0, 1000),
        nickname: '***',
        phone: '',
        createTimeS: 0,
      });
      return { list: Array.from({ length: whole(1, 10) }, row) };
    }),
  },
  guild: {
    getGuildIdList: answer((params: { pageNo: number; pageSize: number }) => ({ guIds: page(params) })),
    getGuildMemberList: answer((params: { pageNo: number; pageSize: number }) => ({ rst: page(params) })),
    getMyGuildIdByGameIds: answer(({ gIds }: { gIds: number[] }) => ({
      rst: gIds.map(() => ({ gId: whole(1, 100), guId: whole(1, 100) })),
    })),
    getGuildMemberInfoByIds: answer(({ ids, guId }: { ids: number[]; guId: number }) => ({
      rst: logged(
        'member mock',
        ids.map(id => ({
          id,
          uId: id,
          guId,
          gId: 1,
          position: whole(1, 100),
          status: 1,
          dimissionTimeS: whole(0, 1_000_000),
          vipLevel: 1,
          gameLevel: whole(1, 100),
          nickName: chineseName(),
          icon: pictureUrl(),
        })),
      ),
    })),
    getGuildInfoByIds: answer(({ guildIds }: { guildIds: number[] }) => ({
      guildList: logged(
        'mock',
        Array.from({ length: 10 }, (_, i) => ({
          id: guildIds[i],
          name: chineseName(),
          icon: pictureUrl(),
          gId: whole(1, 100),
          level: whole(1, 100),
          notice: paragraph(),
          isExamine: whole(0, 1),
          totalMember: whole(1, 999),
          chairman: chineseName(),
          guildMimingPro: whole(20, 1000),
          applyStatus: whole(0, 1),
          thisRank: whole(1, 100),
          lastRank: whole(1, 100),
        })),
      ),
    })),
    applyGuild: answer(() => ({ rst: 7 })),
    exitApplyGuild: answer(() => ({ rst: whole(0, 1) === 1 })),
    checkCuildMember: answer(() => ({ rst: whole(0, 10) })),
    getGuildAwardList: answer(() => ({
      rst: Array.from({ length: 50 }, () => ({
        id: 1,
        guId: 2,
        uId: 1,
        awardWei: 133,
        awardType: 1,
        drawTimeMS: 1_233_123,
        status: 0,
        grantTimeMS: 123_213_213,
        content: 'string',
      })),
    })),
  },
};
