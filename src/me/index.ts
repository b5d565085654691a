// What other features use of the player's own pages.
export { WechatCodeComponent } from './settings/wechat-code.component';
