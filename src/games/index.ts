export { collection } from './collecting/collection';
export { gameUsersChanged } from './accounts/changed';
