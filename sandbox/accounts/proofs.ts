import { createHash } from 'node:crypto';
import { AuthType, RpcErrorCode } from '../../src/core/enums';
import type { Call } from '../contract';
import { Refusal } from '../refusal';
import type { Player } from './players';

const tries = 5;
const tooMany = () => new Refusal(RpcErrorCode.MAX_RETRY, '支付密码错误次数过多，请重新设置支付密码');

/**
 * Lets a call through only when it is signed with the player's pay password. Methods that spend money begin with it;
 * the app then asks its user and sends the call again.
 */
export function needPayPassword(player: Player, { request: { params, signature } }: Call) {
  if (!player.payPassword) throw new Refusal(RpcErrorCode.NOT_SET_AUTH, '还没有设置支付密码');
  const wrong = player.wrongSignatures ?? 0;
  if (wrong >= tries) throw tooMany();
  if (!signature) throw new Refusal(RpcErrorCode.NO_SIGNATURE, '需要验证支付密码');
  if (signature.authType !== AuthType.OnlyPayPassword)
    throw new Refusal(RpcErrorCode.INVALID_AUTHTYPE, '不支持的验证方式');

  const text = JSON.stringify(params) + player.payPassword + signature.authType;
  const right = signature.digest === createHash('md5').update(text).digest('hex');
  player.wrongSignatures = right ? 0 : wrong + 1;
  if (right) return;
  const left = tries - player.wrongSignatures;
  throw left ? new Refusal(RpcErrorCode.DIGEST_MISMATCH, `支付密码错误，还可以输入${left}次`) : tooMany();
}

/** Lets a call through only after a solved slider puzzle; each one opens the way once. */
export function needPuzzle({ session }: Call) {
  if (!session.puzzle?.solved) throw new Refusal(RpcErrorCode.NEED_PUZZLE_VERIFY, '请先完成拼图验证');
  session.puzzle = undefined;
}
