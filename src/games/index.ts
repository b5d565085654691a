export { collection } from './collecting/collection';
export { gameUsersChanged } from './accounts/changed';
export { collectEnergy } from './manage/collect-energy';
export { FlyingGains } from './manage/gains';
export { AppCenterComponent } from './icons/app-center.component';
export { GameUsers } from './accounts/game-users';
