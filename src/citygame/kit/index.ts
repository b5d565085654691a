export { CgGuideWrap } from './guide/guide-wrap';
export { CgPageWrap } from './page-wrap';
export { CgPopup } from './popup/popup';
export { CgPopupS, type PopupButton, type PopupOptions } from './popup/popup-s';
export { CgMoneyMark } from './money-mark';
export { CgFriendItem, type FriendAction, type FriendRow } from './rows/friend-item';
export { CgRankItem, type RankRow } from './rows/rank-item';
export { CgWarehouseSolt, type SlotInfo } from './slot/warehouse-solt';
