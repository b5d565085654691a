export { CgGuideWrap } from './guide/guide-wrap';
export { CgPageWrap } from './page-wrap';
export { CgPopup } from './popup/popup';
export { CgPopupS, type PopupButton, type PopupOptions } from './popup/popup-s';
