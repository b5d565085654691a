import { BusinessReturnCode, RpcErrorCode, TaskParamName, TokenType, TransferEventCode } from '../../../src/core/enums';
import { needPayPassword } from '../../accounts/proofs';
import { page } from '../../list-query';
import type { Call, Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { catalogue, gameById, gamesInOrder, isOwn, labels } from './catalogue';
import { levels } from './game-progress';

const activation = (gameId: number) => ({
  packageNames: [`sandbox.game${gameId}`],
  schemeUrls: [`sandboxgame${gameId}://`],
});
/** Games in the order asked; one that the catalogue lacks is missing. */
const known = (gameIds: number[]) => gameIds.flatMap(id => gameById(Number(id)) ?? []);
/** A phone doesn't list what it can't run. */
const runsOn = (platform: unknown) => (gameId: number) =>
  (platform !== 'android' && platform !== 'ios') || !!gameById(gameId)?.[platform];

function startGame({ gId }: { gId: number }, { world, session: { me } }: Call) {
  if (!world.accounts.isProven(me.id)) throw new Refusal(RpcErrorCode.NOT_BOUND_3RD, '请先验证微信或支付宝');
  world.collections.playerOf(me.id).start(Number(gId));
  const [packageName] = activation(gId).packageNames;
  return { appActivate: { packageName } };
}

export const game: Methods<'game'> = {
  getGameIdList({ pageNo, pageSize, search, type, order }) {
    const isOfType = ({ labelIds = '' }) => type == null || labelIds.split(',').includes(String(type));
    const found = gamesInOrder(order).filter(game => game.name.includes((search ?? '').trim()) && isOfType(game));
    return { gameIds: page(found, pageNo, pageSize).map(({ id }) => id) };
  },
  getGameInfoByIds: ({ gameIds }, { world, session }) => {
    const stored = session.player ? world.collections.stored(session.player.id) : [];
    const gameList = known(gameIds).map(record => ({
      ...record,
      propagandaSrc: record.propagandaSrc?.replace('{url}', world.url),
      isEnshrine: stored.includes(record.id),
    }));
    return { gameList };
  },
  getGameBrieflyInfoByIds({ gameIds }, { world, session }) {
    const stored = session.player ? world.collections.stored(session.player.id) : [];
    const brief = known(gameIds).map(({ detailImg: _, propagandaSrc: __, introduce: ___, ...record }) => record);
    return { gameList: brief.map(record => ({ ...record, isEnshrine: stored.includes(record.id) })) };
  },
  getAllGameTotal: () => ({ total: catalogue.length }),
  getGameLabel: () => ({ labelList: labels }),
  getGameActivateDataByGameIds: ({ gameIds }) => ({ gameActivateDatas: gameIds.map(activation) }),
  getGameMineConfig: () => ({ gameMineConfig: levels }),
  isSelfGame: ({ gameId }) => ({ state: isOwn(Number(gameId)) }),
  /** The package is as far away as its address looks: phones in tests have it, browsers get the page. */
  downLoadGame({ gId }, { world }) {
    const file = `${world.url}apk/game${gId}/${gId}.apk`;
    return { downLoadUrl: `${world.url}invite/download.html#${Buffer.from(file).toString('base64')}` };
  },
  startGame,

  getMyGameIds({ status }, { world, session, request }) {
    const games = [...world.collections.of(session.me.id)];
    const ids = games.filter(([, { isStored }]) => isStored === (status === 0)).map(([id]) => id);
    return { myGameIds: ids.filter(runsOn(request.platform)) };
  },
  getMyGameInfoByIds: ({ gameIds }, { world, session }) => ({
    myGames: gameIds.map(gId => world.collections.recordOf(session.me.id, Number(gId))),
  }),
  isExistMygame: ({ gId }, { world, session }) => ({
    state: world.collections.stored(session.me.id).includes(Number(gId)),
  }),
  enshrineMyGame({ gId }, { world, session }) {
    world.collections.store(session.me.id, Number(gId));
    return { code: 0 };
  },
  cancelEnshrineMyGame({ gId }, { world, session }) {
    world.collections.release(session.me.id, Number(gId));
    return { code: 0 };
  },
  myGameUpgrade({ gId, value }, { world, session }) {
    world.collections.upgrade(session.me.id, Number(gId), value);
    return { rst: 0 };
  },
};

export const energy: Methods<'energy'> = {
  startMining(_, { world, session }) {
    world.tasks.did(session.me.id, TaskParamName.TASK_ORDINARY_SET_MINE);
    return {};
  },
  switchApp(_, { world, session }) {
    if (session.player) world.collections.playerOf(session.player.id).stop();
    return { total: ++world.platform.switchBacks };
  },
  runTime: (_, { world, session }) => ({
    totalTime: [...world.collections.of(session.me.id)].map(([gId, { waitingMS }]) => ({
      gId,
      totalTimeMS: waitingMS,
    })),
  }),
  setOneEnergy({ gId }, { world, session }) {
    world.collections.collect(session.me.id, Number(gId));
    return {};
  },
  getEnergyLog({ pageNo, pageSize, gId }, { world, session }) {
    const { energyLog } = world.collections.playerOf(session.me.id);
    return { energyLog: page(gId ? energyLog.filter(log => log.gId === Number(gId)) : energyLog, pageNo, pageSize) };
  },
  getGameEnergyLog({ pageNo, pageSize, gId }, { world, session }) {
    const { energyLog } = world.collections.playerOf(session.me.id);
    return {
      energyLog: page(
        energyLog.filter(log => log.gId === Number(gId)),
        pageNo,
        pageSize,
      ),
    };
  },
};

export const enshrineSystem: Methods<'enshrineSystem'> = {
  buyPosition({ slotNo }, call) {
    const { world, session } = call;
    const { me } = session;
    const price = world.collections.slotPrice(slotNo);
    if (price === undefined) throw new Refusal(BusinessReturnCode.BuyFail, '没有更多槽位了');
    if (slotNo !== world.collections.slotsOf(me.id) + 1)
      throw new Refusal(BusinessReturnCode.BuyAlready, '这个槽位不能购买');
    needPayPassword(me, call);
    world.wallets.change(me.id, TokenType.QXS, -price, {
      event: TransferEventCode.BUY_POSITON,
      desc: `第${slotNo}个槽位`,
    });
    world.collections.openSlot(me.id);
    return {};
  },
  getEnshrineGameConfigByEnshrineNum: ({ slotNo }, { world }) => ({
    positionConfigList: slotNo.flatMap(slot => {
      const value = world.collections.slotPrice(Number(slot));
      return value === undefined ? [] : { slotNo: slot, value };
    }),
  }),
};
