/*
 * Words for the game's event records and countdowns. Both functions return text for whatever they
 * are given: an event type without a title gives an empty one, and a countdown that has ended or
 * has no end gives dashes.
 */
import { DeviceData } from '../../core/data/device-data';
import { RoviVora } from './enums';

const EVENT_TITLES: { [type: number]: string | undefined } = {
  [RoviVora.EventRecordType.Prop]: '道具相关',
  [RoviVora.EventRecordType.ManageCompany]: '管理公司',
  [RoviVora.EventRecordType.ApplyProManager]: '申请为总经理',
  [RoviVora.EventRecordType.EffectChangeLoyalty]: '忠诚度更改',
  [RoviVora.EventRecordType.AddRes]: '增加资源',
  [RoviVora.EventRecordType.AddBuff]: '获得Buff',
  [RoviVora.EventRecordType.ManageCity]: '管理城市',
  [RoviVora.EventRecordType.ChangeInfluence]: '改变影响力',
  [RoviVora.EventRecordType.ChangeIntimacy]: '改变亲密度',
  [RoviVora.EventRecordType.ReduceRes]: '减少资源',
  [RoviVora.EventRecordType.CreateStatistics]: '生成报表',
  [RoviVora.EventRecordType.Bank]: '银行业务',
};

/** Title of an event record. */
export function storyRecordTypeToDesc(type: RoviVora.EventRecordType): string {
  return EVENT_TITLES[type] ?? '';
}

/** Time left until `endS` in its two largest units; "--" when there is none. Times in seconds, by the server's clock. */
export function computedCutDown(endS: number | null | undefined, withSeconds = false, nowS?: number): string {
  // An `endS` of 0 counts as not set, like null, and the clock is then not read.
  const left = endS ? endS - (nowS ?? DeviceData.inst.timeOfServerS()) : 0;
  if (left <= 0) return '--';
  const days = Math.floor(left / 86_400);
  const hours = Math.floor((left % 86_400) / 3600);
  const minutes = Math.floor((left % 3600) / 60);
  const seconds = left % 60;
  // A zero second unit is left out, not replaced by a smaller one: a day and five minutes read
  // "1天".
  if (days) return `${days}天${hours ? `${hours}小时` : ''}`;
  if (hours) return `${hours}小时${minutes ? `${minutes}分钟` : ''}`;
  // `withSeconds` matters only from here on, below one hour.
  if (!withSeconds) return minutes ? `${minutes}分钟` : '少于1分钟';
  // Zero seconds are dropped after minutes: 120 gives "2分钟", 125 gives "2分钟5秒".
  return `${minutes ? `${minutes}分钟` : ''}${seconds || !minutes ? `${seconds}秒` : ''}`;
}
