import { randomUUID } from 'node:crypto';
import { BindAccountType, VerifyCodeType } from '../../src/core/enums';
import { Player, cast } from './players';

/** Stands for the kind of an account that has followed the platform's own one in WeChat. */
export const officialAccount = 'official';

/** Who can sign in, and the SMS codes that were sent. */
export class Accounts {
  private readonly players = new Map<string, Player>();
  private readonly codes = new Map<string, string>();
  private readonly sent = new Map<string, string>();
  /** Players by the outside accounts that are bound to them, named by kind and authorization code. */
  readonly bound = new Map<string, Player>();
  private lostCall?: string;
  /** Told of every code sent, since no phone will ring. */
  onSms: (phone: string, code: string) => void = () => undefined;

  constructor() {
    for (const { about: _, ...player } of cast) Object.assign(this.register(player.phone), player);
    this.bound.set(`${BindAccountType.Alipay} ${randomUUID()}`, this.all[0]);
  }

  isBound(playerId: number, types: (BindAccountType | typeof officialAccount)[]): boolean {
    return [...this.bound].some(([name, { id }]) => id === playerId && types.some(type => name.startsWith(`${type} `)));
  }

  /** Who he is, WeChat or Alipay knows. In a phone browser one can only follow the platform's account. */
  isProven(playerId: number): boolean {
    return this.isBound(playerId, [BindAccountType.Weixin, BindAccountType.Alipay, officialAccount]);
  }

  /** Down for one call, which a browser sends again by itself; up for the next one. */
  isConnectionDown(call = '') {
    const isDown = this.lostCall === undefined || this.lostCall === call;
    this.lostCall = isDown ? call : undefined;
    return isDown;
  }

  get all(): Player[] {
    return [...this.players.values()];
  }
  byPhone(phone: string) {
    return this.players.get(String(phone));
  }
  register(phone: string, nickName = ''): Player {
    const player = { id: 10001 + this.players.size, phone: String(phone), nickName, headImg: 'icon.png' };
    this.players.set(player.phone, player);
    return player;
  }

  /** Each purpose has a code of its own: proving a new password leaves a sign-in's code alone. */
  sendCode(phone: string, type = VerifyCodeType.Default) {
    const code = String(100000 + Math.floor(Math.random() * 900000));
    this.codes.set(`${phone} ${type}`, code);
    this.sent.set(String(phone), code);
    this.onSms(phone, code);
  }
  /** The last code sent to a phone, for tests. */
  lastCode(phone: string) {
    return this.sent.get(phone);
  }
  isCode(phone: string, code: string, type = VerifyCodeType.Default) {
    return this.codes.get(`${phone} ${type}`) === String(code).trim();
  }
  /** A code works once. */
  useCode(phone: string, code: string, type = VerifyCodeType.Default) {
    return this.isCode(phone, code, type) && this.codes.delete(`${phone} ${type}`);
  }
}
