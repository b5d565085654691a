import type { RedPacketTokenRule } from '../../core/api/system-x';
import { decimal } from '../../core/util/decimals';
import { numberOf } from '../../core/util/numbers';

export interface PacketAmounts {
  value: number;
  size: number;
}
const within = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/** What was typed, moved into the token's limits. A number of parts that isn't whole stays, and is refused. */
export function clampPacket(typed: { value: string; size: string }, rule: RedPacketTokenRule): PacketAmounts {
  const value = within(numberOf(typed.value.trim() || 0) || 0, rule.minValue, rule.maxValue);
  return {
    value: decimal(value).decimalPlaces(rule.maxDecimal).toNumber(),
    size: within(numberOf(typed.size.trim() || 0) || 0, rule.minSize, rule.maxSize),
  };
}
/** What is wrong with what was typed, before it is moved. */
export function packetFault(typed: { value: string; size: string }): string | undefined {
  if (!(numberOf(typed.value.trim()) > 0)) return '请输入正确的红包金额';
  const size = numberOf(typed.size.trim());
  return size > 0 && Number.isInteger(size) ? undefined : '请输入正确的红包个数';
}
