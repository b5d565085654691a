import { toFixed } from '../../../core/util/numbers';

/** As many digits as the smallest tile has room for; 万 and 亿 are as wide as two. */
const ROOM = 6;

/** An amount as it stands or, where it wouldn't fit a tile, shorter: 12345678.9 is 1234万. */
export function plateText(amount: number | string = ''): string {
  const n = Number(amount);
  if (Number.isNaN(n)) return '--';
  const forms = [amount, toFixed(n, 2), Math.floor(n), `${Math.floor(n / 1e4)}万`, `${Math.floor(n / 1e8)}亿`].map(
    String,
  );
  return forms.find(form => form.replace(/[万亿]/, '00').length <= ROOM) ?? forms[4];
}
