export interface Player {
  id: number;
  phone: string;
  nickName: string;
  frozen?: boolean;
}

/** Who can sign in, and the SMS codes that were sent. */
export class Accounts {
  private readonly players = new Map<string, Player>();
  private readonly codes = new Map<string, string>();
  /** Told of every code sent, since no phone will ring. */
  onSms: (phone: string, code: string) => void = () => undefined;

  constructor() {
    this.register('13812345678', '沈知意');
    this.register('13900000001', '周望舒');
    this.register('13900000002', '顾南风').frozen = true;
  }

  get all(): Player[] {
    return [...this.players.values()];
  }
  byPhone(phone: string) {
    return this.players.get(String(phone));
  }
  register(phone: string, nickName = ''): Player {
    const player = { id: 10001 + this.players.size, phone: String(phone), nickName };
    this.players.set(player.phone, player);
    return player;
  }

  sendCode(phone: string) {
    const code = String(100000 + Math.floor(Math.random() * 900000));
    this.codes.set(String(phone), code);
    this.onSms(phone, code);
  }
  /** The last code sent to a phone, for tests. */
  lastCode(phone: string) {
    return this.codes.get(phone);
  }
  /** A code works once. */
  useCode(phone: string, code: string) {
    const right = this.codes.get(String(phone)) === String(code).trim();
    if (right) this.codes.delete(String(phone));
    return right;
  }
}
