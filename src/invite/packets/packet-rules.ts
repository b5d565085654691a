import type { RedPacketTokenRule } from '../../core/api/system-x';
import { decimal } from '../../core/util/decimals';
import { amountOf } from '../../core/util/numbers';

export interface PacketAmounts {
  value: number;
  size: number;
}
/** Plain digits: neither "2e1" nor "0x10" is an amount. */
export const packetAmount = (typed: string) => amountOf(typed, Infinity) ?? 0;
const within = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/** What was typed, moved into the token's limits. A number of parts that isn't whole stays, and is refused. */
export function clampPacket(typed: { value: string; size: string }, rule: RedPacketTokenRule): PacketAmounts {
  const value = within(packetAmount(typed.value), rule.minValue, rule.maxValue);
  return {
    value: decimal(value).decimalPlaces(rule.maxDecimal).toNumber(),
    size: within(packetAmount(typed.size), rule.minSize, rule.maxSize),
  };
}
/** What is wrong with what was typed, before it is moved. */
export function packetFault(typed: { value: string; size: string }): string | undefined {
  if (!packetAmount(typed.value)) return '请输入正确的红包金额';
  const size = packetAmount(typed.size);
  return size > 0 && Number.isInteger(size) ? undefined : '请输入正确的红包个数';
}
