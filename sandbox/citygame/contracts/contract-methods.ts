/*
 * Answers the requests about contracts between companies: publish, sign, cancel and search. The
 * three that change something get the company through companyToRun, then hand over to Contracts;
 * the search is open to everybody and returns one page of details.
 */
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { companyToRun } from '../companies/rights';
import { goodOf } from '../goods/goods';
import { page } from '../../list-query';
import { type Contracts, contractDetail } from './contracts';

function contractOf(contracts: Contracts, id: number) {
  const [contract] = contracts.find(contract => contract.id === Number(id));
  if (!contract) throw new Refusal(2150, '没有找到该合同');
  return contract;
}
/**
 * Refuses 0, fractions and NaN, and also numbers sent as strings, since Number.isInteger doesn't
 * convert.
 */
const whole = (number: number) => Number.isInteger(number) && number > 0;

export const contractMethods: Methods<'cityGameTrade'> = {
  publishConstractOrder({ playerCompanyId, resId, allFrequency, orderNum, orderPrice, margin }, call) {
    const { contracts, residentsContracts } = call.world.cityGame;
    const company = companyToRun(playerCompanyId, call);
    // Keeps money, ids 1 and 2, from being traded as goods, along with ids that goodOf doesn't
    // know.
    if (!(resId > 3 && goodOf(resId))) throw new Refusal(2155, '无效的资源');
    if (!(whole(allFrequency) && whole(orderNum) && orderPrice > 0 && margin > 0))
      throw new Refusal(2156, '合同内容有误');
    const order = { resId: Number(resId), timeLimit: allFrequency, orderNum, orderPrice, margin };
    // The residents get to consider the order as soon as it is published.
    residentsContracts.consider(contracts.publish(company, order));
    return {};
  },
  signConstractOrder({ constractId, playerCompanyId }, call) {
    const { contracts } = call.world.cityGame;
    contracts.sign(companyToRun(playerCompanyId, call), contractOf(contracts, constractId));
    return {};
  },
  cancelConstractOrder({ constractId, playerCompanyId }, call) {
    const { contracts } = call.world.cityGame;
    // One call for both cases: an unsigned order is withdrawn, a signed contract is broken.
    contracts.leave(companyToRun(playerCompanyId, call), contractOf(contracts, constractId));
    return {};
  },
  getConstractOrder({ id, state, publishPlayerCompanyId, signPlayerCompanyId, pageNo, pageSize }, { world }) {
    // A missing condition matches everything, but a state of 0 does filter. An unsigned contract
    // has no signer, so it never matches a wanted signer.
    const is = (value: number | undefined, wanted?: number) => wanted == null || value === Number(wanted);
    const found = world.cityGame.contracts.find(
      contract =>
        is(contract.id, id) &&
        is(contract.state, state) &&
        is(contract.publisher.id, publishPlayerCompanyId) &&
        is(contract.signer?.id, signPlayerCompanyId),
    );
    return { constractDetails: page(found, pageNo, pageSize).map(contractDetail) };
  },
};
