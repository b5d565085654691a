/*
 * Runs the gift of a VIP level from question to payment. `giveVip` asks for confirmation, and only
 * the confirming button starts `buy`, which fetches the levels, works out the price and opens the
 * payment dialog. After a purchase it writes the new level and badge into the card that the caller
 * passed in.
 */
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import { safeSub } from '../../core/util/decimals';
import { pageHelp } from '../../framework/page-help';
import { priceOf } from '../../vip';
import { ModalPage, ShoppingType } from '../../wallet';
import type { InviteeCardData } from './invitee';

/** Offers to give a friend the next VIP level. */
export function giveVip(friend: InviteeCardData): void {
  const name = VIPData.inst.nameForLevel(friend.vipLevel + 1);
  if (!name) return;
  pageHelp.alert({
    title: '温馨提示',
    message: `确定赠送用户：${friend.nickName || friend.phone}，${name}吗？`,
    enableBackdropDismiss: false,
    buttons: ['取消', { text: '赠送', handler: () => void buy(friend, name) }],
  });
}
async function buy(friend: InviteeCardData, name: string) {
  const level = friend.vipLevel + 1;
  try {
    const levels = (await VIPData.inst.getVIPList()) ?? [];
    // The price is reckoned between two levels, so both must be in the list: from 2 to 3 needs
    // records 2 and 3.
    const isKnown = [level, friend.vipLevel].every(wanted => levels.some(record => record.level === wanted));
    if (!isKnown) return pageHelp.alertMsg('获取数据失败');
    const { price, full, type } = await priceOf(levels, friend.vipLevel, level);
    // With a full price of 300 and a price of 200 the dialog lists 100 as saved; for a friend at
    // level 0 that entry is left out.
    const saved = safeSub(full, price);
    const bought = await ModalPage.inst.openModal({
      shopping_title: `赠送：${friend.nickName || friend.phone},${name}`,
      shopping_type: ShoppingType.VipLevel,
      vip_level: level,
      money: full,
      discount: friend.vipLevel > 0 && saved > 0 ? [{ term: '赠送会员，节省', count: saved }] : [],
      payTokenType: TokenType[type] as keyof typeof TokenType,
      sourceFrom: 'upgradeVIP',
      sendId: friend.id,
    });
    // Done only if the dialog reports a purchase, so closing it leaves the card as it was.
    if (bought) Object.assign(friend, { vipLevel: level, vipImg: VIPData.inst.badgeUrlForLevel(level) });
  } catch (error) {
    console.error(error);
    pageHelp.alertMsg(failureText(error));
  }
}
