/*
 * Keeps track of which outside accounts a player has verified, and verifies further ones. check
 * asks the server and sets the flags. bindWechat and bindAlipay get a code from a native plugin
 * and pass it to bind, which reports it to the server; bindQQ leaves for another page, so its
 * outcome shows only at a later check. The requests that bind share one Deed, whose running state
 * keeps a second one from starting meanwhile.
 */
import { api } from '../../core/api';
import { type AlipayAnswer, isCalledOff, plugin } from '../../core/device/plugins';
import { BindAccountType } from '../../core/enums/user';
import { deployment, serverUrl } from '../../core/settings/deployment';
import { CommonAlert } from '../../framework/common-alert';
import { CommonDeviceCheck } from '../../framework/common-device-check';
import { Deed } from '../../framework/deed';

/** The first native app that can ask the other apps. */
const minVersion = '1.5.0';
/**
 * The official account is left out: it has a request and a flag of its own.
 */
type Outside = BindAccountType.Weixin | BindAccountType.Alipay | BindAccountType.QQ;

/** Accounts elsewhere by which a player shows who he is; the server refuses some actions until he has. */
export class Verifications {
  isBoundWechatType = false;
  isBoundWechatOfficialType = false;
  isBoundAlipayType = false;
  isBoundQQType = false;
  readonly binding = new Deed({ inForm: true });

  /** Asks about all that aren't verified yet: some are in another app, from which the player comes back. */
  check() {
    // None of these is awaited; the answers may come in any order, as each touches only its own
    // flag.
    void this.judegeBoundWeixin();
    for (const type of [BindAccountType.Weixin, BindAccountType.Alipay, BindAccountType.QQ] as const)
      void this.judgeBound3rd(type);
  }
  async judegeBoundWeixin() {
    // Spares the request once the answer is yes, which matters to callers that ask on a timer.
    if (this.isBoundWechatOfficialType) return;
    const { result } = await api.user.isBoundWeixin(null);
    this.isBoundWechatOfficialType = !!result?.openId;
  }
  async judgeBound3rd(type: Outside) {
    const { result } = await api.user.isBoundAuth3rdApp({ type });
    // Only ever sets a flag: a late answer from before the binding can't undo what bind has just
    // set.
    if (result?.rst) this.setBound(type);
  }
  private setBound(type: Outside) {
    if (type === BindAccountType.Weixin) this.isBoundWechatType = true;
    else if (type === BindAccountType.Alipay) this.isBoundAlipayType = true;
    else this.isBoundQQType = true;
  }

  async bindWechat() {
    if (this.isBoundWechatType || !(await CommonDeviceCheck.inst.versionSupport(minVersion))) return;
    const wechat = plugin('wechat');
    if (!wechat) return say('微信验证失败！');
    let code: string | undefined;
    try {
      // The plugin reports through callbacks; as a promise, its failure lands in the catch below.
      ({ code } = await new Promise<{ code?: string }>((done, failed) => wechat.auth(done, failed)));
    } catch (reason) {
      // A player who called it off needs no message. After any other failure code is still
      // undefined, which leads to the message below.
      if (isCalledOff(reason)) return;
    }
    if (code) await this.bind(BindAccountType.Weixin, String(code), '微信');
    else say('微信验证失败！');
  }
  async bindAlipay() {
    if (this.isBoundAlipayType || this.binding.running) return;
    // Alipay needs a request made by the server first, so binding runs twice here: once for that
    // and once in bind.
    const answer = await this.binding.run(
      () => api.user.alipayAuthReq({ authType: 'AUTHACCOUNT' }),
      undefined,
      BindAccountType.Alipay,
    );
    // May be an empty text, for which tell shows nothing.
    if (!answer) return tell(this.binding.fault);
    if (!(await CommonDeviceCheck.inst.versionSupport(minVersion))) return;
    const alipay = plugin('alipay');
    if (!alipay?.auth) return say('支付宝验证失败！');
    const request = answer.result?.code ?? '';
    // Both callbacks resolve the promise, so nothing is thrown; which of the two keys is filled
    // tells how it went.
    const { agreed, failed } = await new Promise<{ agreed?: AlipayAnswer; failed?: AlipayAnswer }>(done =>
      alipay.auth!(
        request,
        agreed => done({ agreed }),
        failed => done({ failed }),
      ),
    );
    // Reaching the first callback isn't enough: only a resultStatus of 9000, as text or number,
    // goes on to bind.
    if (failed) tell(`验证支付宝失败${failed.resultStatus}!`);
    else if (Number(agreed?.resultStatus) !== 9000) say('支付宝验证不成功！');
    else await this.bind(BindAccountType.Alipay, String(agreed?.result), '支付宝');
  }
  private async bind(type: Outside, appAuthCode: string, name: string) {
    if (this.binding.running) return; // tapped twice: the first answer counts
    const answer = await this.binding.run(() => api.user.authBound3rdApp({ type, appAuthCode }), undefined, type);
    // An answer alone doesn't count as verified; rst has to be set in it.
    if (answer?.result?.rst) this.setBound(type);
    // A run with neither an answer nor a fault passes without a word.
    if (answer || this.binding.fault)
      say(answer?.result?.rst ? `${name}验证成功！` : `${name}验证失败！${this.binding.fault}`);
  }

  /** Leaves for QQ's own page; the server hears from there, and the player comes back. */
  async bindQQ() {
    if (this.isBoundQQType || this.binding.running) return;
    // Asked before the request, since no address can be built without both settings.
    if (!deployment.qqServer || !deployment.qqAppId) return say('QQ验证还没有开放，敬请期待');
    const answer = await this.binding.run(() => api.user.getAuthCode({}), undefined, BindAccountType.QQ);
    const code = answer?.result?.authCode;
    // The browser leaves the app's page here, so no result can be awaited; the flag is set by a
    // check after the return.
    if (code) location.assign(qqAddress(code));
    else tell(answer ? '没有收到验证码，请稍后重试' : this.binding.fault);
  }
}

/**
 * The code is encoded twice, once as a parameter of the /rp address and once more when that whole
 * address becomes redirect_uri: a&b turns into a%26b and then into a%2526b. QQ's server undoes one
 * layer and the reader of /rp the other, so both calls of URLSearchParams are needed.
 */
export function qqAddress(authCode: string): string {
  const back = new URLSearchParams({ route: 'bind', type: String(BindAccountType.QQ), qxoraCode: authCode });
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: deployment.qqAppId,
    redirect_uri: serverUrl('contentServer', `/rp?${back}`),
    state: 'noneed',
  });
  return `${deployment.qqServer}/oauth2.0/authorize?${query}`;
}

const say = (title: string) => CommonAlert.inst.createAlert({ title });
/**
 * An empty text opens no box, so callers can pass a fault without testing it.
 */
const tell = (subTitle: string) =>
  subTitle && CommonAlert.inst.createAlert({ title: '温馨提示', subTitle, enableBackdropDismiss: false });
