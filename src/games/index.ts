export { gameUsersChanged } from './accounts/changed';
