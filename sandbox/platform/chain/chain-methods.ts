import { BusinessReturnCode, TokenType } from '../../../src/core/enums';
import { decimal } from '../../../src/core/util/decimals';
import { needPayPassword } from '../../accounts/proofs';
import { page } from '../../list-query';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { addressOf } from './chain';

/** `feeRatio` in 1/10000. */
const config = { feeRatio: 50, feeMin: 2 };
const feeOf = (value: number) => Math.max(config.feeMin, decimal(value).times(config.feeRatio).div(10_000).toNumber());
const refuse = (text: string) => new Refusal(BusinessReturnCode.BuyFail, text);

export const blockChain: Methods<'blockChain'> = {
  getBlockWalletAddress({ tokenType }, { session }) {
    if (tokenType !== TokenType.QXT) throw refuse('该币种不支持充币');
    return { address: addressOf(session.me.id, tokenType) };
  },
  getFeeForWithdrawFee: ({ value }) => ({ fee: feeOf(value ?? 0), config }),
  requestForWithdraw({ tokenType, value, walletAddress, fee }, call) {
    const { world, session } = call;
    needPayPassword(session.me, call);
    if (tokenType !== TokenType.QXT) throw refuse('该币种不支持提币');
    if (!/^0x[0-9a-f]{40}$/i.test(walletAddress)) throw refuse('钱包地址不正确，请核对后重试');
    if (!(value >= 1)) throw refuse('最低提币数量为1');
    if (!decimal(fee).eq(feeOf(value))) throw refuse('手续费已变化，请重新确认');
    world.chain.withdraw(session.me.id, tokenType, value, fee, walletAddress);
    return {};
  },
  getBlockWithdrawList: ({ pageNo, pageSize, type }, { world, session }) => ({
    list: page(
      world.chain.of(session.me.id, 'withdrawal').filter(transfer => transfer.type === type),
      pageNo,
      pageSize,
    ),
  }),
  getDepositTransferListForApp: ({ pageNo, pageSize }, { world, session }) => ({
    list: page(world.chain.of(session.me.id, 'deposit'), pageNo, pageSize),
  }),
  getTransferDetailById({ id }, { world, session }) {
    const detail = world.chain.of(session.me.id).find(transfer => transfer.id === id);
    if (!detail) throw refuse('没有这条记录');
    return { detail };
  },
};
