export { collectEnergy } from './earnings/collect-energy';
export { FlyingGains } from './earnings/gains';
export { GameUsers } from './accounts/game-users';
export { GameSearchComponent } from './search-box.component';
