/*
 * Turns supply contracts from the server into rows as one company sees them. The resources of all
 * contracts are looked up together first; then each contract becomes a row, in the given order.
 * Its texts depend on the contract's state, on who broke it and on whether the viewing company
 * signed it.
 */
import type { ContractDetail } from '../../core/api/city-game-trade';
import { RoviVora } from './enums';
import { matchResUsual } from './resources';

/** A supply contract as one of its two companies, or a passer-by, sees it. */
export interface ContractRow {
  id: number;
  /** The resource. */
  name: string;
  icon?: string;
  grade?: number;
  /** Days, and deliveries made so far. */
  total: number;
  times: number;
  /** Amount a day. */
  num: number;
  price: number;
  /** Nothing when the server doesn't say. */
  margin?: number;
  deliverer?: string;
  pubulisher: string;
  state: RoviVora.ConstractState;
  /**
   * Decides the text only while `state` is `BreachConstract`.
   */
  breachState: RoviVora.ContractBreachState;
  /** The viewing company is the one that signed. */
  buyer: boolean;
  stateText: string;
  btnText: string;
}

export async function assemblyConstractData(
  contracts: ContractDetail[],
  playerCompanyId: number,
): Promise<ContractRow[]> {
  // Only name, icon and grade are taken from these rows. The amount shown comes from the contract
  // itself, so several contracts for one resource can share the first row found.
  const resources = await matchResUsual(contracts.map(({ resId, orderNum }) => ({ id: resId, num: orderNum })));
  return contracts.map(contract => {
    // Without the first check, a `playerCompanyId` of 0 would count as the signer of a contract
    // whose signer is 0 too.
    const buyer = !!playerCompanyId && contract.signPlayerCompanyId === playerCompanyId;
    const resource = resources.find(({ resId }) => resId === contract.resId);
    return {
      id: contract.id,
      name: resource?.resName ?? '',
      icon: resource?.icon,
      grade: resource?.grade,
      total: contract.timeLimit,
      times: contract.deliverFrequency,
      num: contract.orderNum,
      price: contract.orderPrice,
      margin: contract.margin,
      deliverer: contract.signPlayerCompanyName,
      pubulisher: contract.publishPlayerCompanyName,
      state: contract.state,
      breachState: contract.breachState,
      buyer,
      ...contractTexts(contract.state, contract.breachState, buyer),
    };
  });
}

/** What the row says of the contract's state, and what its button reads. */
export function contractTexts(
  state: RoviVora.ConstractState,
  breach: RoviVora.ContractBreachState,
  signer: boolean,
): { stateText: string; btnText: string } {
  switch (state) {
    case RoviVora.ConstractState.NoSign:
      return { stateText: '暂无厂商接受合同', btnText: '取消合同' };
    case RoviVora.ConstractState.NomralEnd:
      return { stateText: '合同已履行完成', btnText: '合同完成' };
    case RoviVora.ConstractState.BreachConstract:
      return { stateText: breachText(breach, signer), btnText: '合同违约' };
    case RoviVora.ConstractState.cancel:
      return { stateText: '合同已取消', btnText: '已经取消' };
    // Any state not named above reads as running, whatever `breach` says.
    default:
      return { stateText: '合同进行中', btnText: '放弃合同' };
  }
}

/**
 * A is the publisher and B the signer; `signer` decides which of them is called the own side (己方).
 * For `ABreach` the signer reads that the other side broke the contract, and with `signer` false
 * the same breach reads as the own side's.
 */
function breachText(breach: RoviVora.ContractBreachState, signer: boolean): string {
  switch (breach) {
    case RoviVora.ContractBreachState.ABreach:
      return signer ? '发布方(对方)已违约' : '发布方(己方)已违约';
    case RoviVora.ContractBreachState.BBreach:
      return signer ? '签约方(己方)已违约' : '签约方(对方)已违约';
    case RoviVora.ContractBreachState.BothBreach:
      return '双方均违约';
    default:
      return '合同进行中';
  }
}
