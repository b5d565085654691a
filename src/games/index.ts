export { collection } from './collecting/collection';
export { gameUsersChanged } from './accounts/changed';
export { collectEnergy } from './manage/collect-energy';
export { FlyingGains } from './manage/gains';
export { GameUsers } from './accounts/game-users';
export { GameSearchComponent } from './search-box.component';
