import { activity } from './activity';
import { area } from './area';
import { blockChain } from './block-chain';
import { chat } from './chat';
import { cityGameCity } from './city-game-city';
import { cityGameCompany } from './city-game-company';
import { cityGamePlayer } from './city-game-player';
import { cityGameResource } from './city-game-resource';
import { cityGameSystem } from './city-game-system';
import { cityGameTask } from './city-game-task';
import { cityGameTrade } from './city-game-trade';
import { community } from './community';
import { display } from './display';
import { energy } from './energy';
import { enshrineSystem } from './enshrine-system';
import { friend } from './friend';
import { game } from './game';
import { guild } from './guild';
import { market } from './market';
import { mission } from './mission';
import { pay } from './pay';
import { picture } from './picture';
import { rank } from './rank';
import { systemX } from './system-x';
import { test } from './test';
import { user } from './user';
import { view } from './view';
import { vipSystem } from './vip-system';
import { wallet } from './wallet';

/** Every method of the platform server. Nothing else in the app calls it. */
export const api = {
  user,
  game,
  energy,
  display,
  systemX,
  vipSystem,
  enshrineSystem,
  picture,
  activity,
  guild,
  wallet,
  mission,
  pay,
  blockChain,
  market,
  area,
  community,
  view,
  rank,
  cityGamePlayer,
  cityGameResource,
  cityGameCompany,
  cityGameTrade,
  chat,
  friend,
  cityGameCity,
  test,
  cityGameSystem,
  cityGameTask,
};

export type Api = typeof api;
