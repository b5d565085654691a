/*
 * Goes through the refusals of checkWithdrawal one by one, then checks an accepted order and the
 * arithmetic of the fee.
 */
import { checkWithdrawal, withdrawFee } from './withdrawal';

/**
 * A fee of 0.5 %, but at least 2: that is why 98.5 out of 100 is refused, as 100.5 would be
 * needed.
 */
const config = { feeRatio: 50, feeMin: 2 };
const address = ' 0xa\u200bb\nc ';

it.each([
  ['', 5, 100, config, '请输入提取地址'],
  [address, null, 100, config, '提币失败，最低提币数量为1'],
  [address, -3, 100, config, '提币失败，最低提币数量为1'],
  [address, 1234567890.1234567, 5e9, config, '请输入正确的金额'],
  [address, 101, 100, config, '提币失败，提币金额超过可用余额'],
  [address, 5, 100, undefined, '手续费正在计算中，请稍等...'],
  [address, 5, undefined, config, '余额读取失败，请稍后再试'],
  [address, 98.5, 100, config, '余额不足以支付提币手续费，请重新输入提币金额'],
])('address %j, amount %j of %s: %s', (to, typed, balance, fee, obstacle) => {
  expect(checkWithdrawal(to, typed, balance, fee)).toEqual({ obstacle });
});

it('sends the address without blanks and invisible signs, and a fee in exact decimals', () => {
  expect(checkWithdrawal(address, 1.03, 1.13, { feeRatio: 0, feeMin: 0.1 })).toEqual({
    value: 1.03,
    fee: 0.1,
    walletAddress: '0xabc',
  });
  // 380.7 would cost 1.9035 and is raised to 2; 400.2 costs 2.001, just above the minimum.
  expect([withdrawFee(1000, config), withdrawFee(380.7, config), withdrawFee(400.2, config)]).toEqual([5, 2, 2.001]);
});
