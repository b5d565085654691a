import type { TokenInfo } from '../core/api/wallet';
import { TokenData } from '../core/data/token-data';
import { TokenType } from '../core/enums/token-type';
import { pictureData } from '../core/media/picture-data';

/** One token of the wallet. */
export interface WalletTokenRow {
  type: TokenType;
  icon: string;
  /** Rich text. */
  name: string;
  balance: number;
  /** "≈¥ 10", once the rate has come. */
  exchagneCNY?: string;
}

/** What the player holds, in the server's order. A token whose description can't be read goes by its ticker. */
export async function walletRows(): Promise<WalletTokenRow[]> {
  const tokens = TokenData.inst;
  const types = (await tokens.allTokenTypes.getData()) ?? [];
  const items = await tokens
    .getUserTokenInfoItemList(types, { anew: true })
    .catch(() => tokens.getUserTokenInfoItemList(types, { isLoadTokenInfoData: false }));
  const rows = items.map(async (item): Promise<WalletTokenRow[]> => {
    const held = await item?.getData();
    if (!held) return [];
    const info: Partial<TokenInfo> | null = await tokens.getTokenInfoData(held.type).catch(() => null);
    const name = info?.name || TokenType[held.type] || '';
    return [{ type: held.type, icon: pictureData.getPicture(info?.icon), name, balance: held.balance }];
  });
  return (await Promise.all(rows)).flat();
}
