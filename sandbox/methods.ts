import type { Api } from '../src/core/api';
import { picture as puzzle } from './accounts/picture';
import { outsideAccounts } from './accounts/outside-accounts';
import { user } from './accounts/user';
import { cityGameMethods } from './citygame';
import { community } from './community/community-methods';
import { reviews } from './community/review-methods';
import type { Methods } from './contract';
import { meMethods } from './me/me';
import { goodsMethods } from './goods/methods';
import { inviteEnergy, inviteGame, invitePay, inviteUser, inviteWallet } from './invite/invite-methods';
import { packetMethods } from './invite/packet-methods';
import { withdrawMethods } from './invite/withdrawal-methods';
import { inviteInfo } from './invite/posters';
import { pictures } from './platform/pictures/pictures';
import { energy, enshrineSystem, game } from './platform/games/games';
import { guild } from './guilds/guild-methods';
import { areaUnions, unions } from './guilds/unions';
import { areaMethods } from './platform/areas/area-methods';
import { auctionMethods } from './platform/auctions/auction-methods';
import { fundingMethods, fundingPayment, turntableMethods } from './platform/fortune/fortune-methods';
import { home } from './platform/home/home';
import { systemX, view } from './platform/system';
import { shareVisits, visitGifts } from './invite/share-gift-methods';
import { mission } from './platform/tasks/task-methods';
import { gameAccountMethods } from './platform/partners/game-account-methods';
import { partnerMethods } from './platform/partners/partner-order-methods';
import { blockChain } from './platform/chain/chain-methods';
import { pay } from './platform/wallet/money-order-methods';
import { exchangeMethods } from './platform/wallet/exchange';
import { gamePacks } from './platform/games/pack-methods';
import { rank } from './platform/games/rankings';
import { news } from './platform/home/news';
import { vipSystem } from './platform/vip/vip-methods';
import { tokenMethods } from './platform/wallet/token-methods';
import { recipientMethods, transferMethods } from './platform/wallet/transfers';

/** Every method that the sandbox answers, by namespace as the app's catalogue names it. */
export const methods: { [N in keyof Api]?: Methods<N> } = {
  user: {
    ...user,
    ...outsideAccounts,
    ...meMethods,
    ...recipientMethods,
    ...gameAccountMethods,
    ...partnerMethods,
    ...inviteUser,
  },
  picture: { ...puzzle, ...pictures, ...inviteInfo },
  systemX: { ...systemX, ...home, ...news },
  rank,
  area: { ...areaMethods, ...areaUnions },
  market: { ...auctionMethods, ...goodsMethods },
  ...cityGameMethods,
  activity: { ...cityGameMethods.activity, ...turntableMethods },
  view: { ...view, ...shareVisits },
  mission,
  wallet: {
    ...tokenMethods,
    ...transferMethods,
    ...exchangeMethods,
    ...inviteWallet,
    ...packetMethods,
    ...withdrawMethods,
    ...visitGifts,
    ...fundingPayment,
  },
  vipSystem,
  game: { ...game, ...gamePacks, ...reviews, ...inviteGame, ...fundingMethods },
  community,
  energy: { ...energy, ...inviteEnergy },
  blockChain,
  pay: { ...pay, ...invitePay },
  enshrineSystem,
  guild: { ...guild, ...unions },
};

/** Namespaces whose name on the wire differs from the catalogue's. */
export const wireNames: Record<string, keyof Api> = {
  system: 'systemX',
  task: 'mission',
  cityGameMission: 'cityGameTask',
};
