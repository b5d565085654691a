import type { Friend, FriendRequest } from '../../../src/core/api/friend';
import { Refusal } from '../../refusal';
import type { People } from './people';

interface Pair {
  members: number[];
  intimacy: number;
}
interface Ask {
  id: number;
  from: number;
  to: number;
  msg: string;
}

export class Friends {
  private readonly pairs: Pair[] = [];
  private asks: Ask[] = [];
  private askCount = 0;
  /** Told of every request, and of every request that was accepted. */
  onAsk: (ask: Ask) => void = () => undefined;
  onAccept: (ask: Ask) => void = () => undefined;
  constructor(private readonly people: People) {}

  pair(one: number, other: number) {
    return this.pairs.find(({ members }) => members.includes(Number(one)) && members.includes(Number(other)));
  }
  join(one: number, other: number, intimacy = 1) {
    if (!this.pair(one, other)) this.pairs.push({ members: [one, other], intimacy });
  }
  part(one: number, other: number) {
    const pair = this.pair(one, other);
    if (pair) this.pairs.splice(this.pairs.indexOf(pair), 1);
  }

  of(userId: number): Friend[] {
    return this.pairs
      .filter(({ members }) => members.includes(userId))
      .flatMap(({ members, intimacy }) => {
        const friend = this.people.brief(members.find(id => id !== userId)!);
        return friend ? [{ ...friend, intimacy }] : [];
      });
  }
  requestsTo(userId: number): FriendRequest[] {
    return this.asks
      .filter(({ to }) => to === userId)
      .map(({ id, from, msg }) => {
        const { nickName = '', headImg = '' } = this.people.brief(from) ?? {};
        return { id, friendId: from, nickName, headImg, msg };
      });
  }

  ask(from: number, to: number, msg: string) {
    if (from === to) throw new Refusal(2020, '不能将自己添加到好友列表');
    if (!this.people.brief(to)) throw new Refusal(2021, '没有找到该玩家');
    if (this.pair(from, to)) throw new Refusal(2022, '你们已经是好友了');
    if (this.asks.some(ask => ask.from === from && ask.to === to))
      throw new Refusal(2023, '已经发送过申请，请等待对方回应');
    const ask = { id: ++this.askCount, from, to, msg };
    this.asks.push(ask);
    this.onAsk(ask);
  }
  answer(userId: number, askId: number, accepted: boolean) {
    const ask = this.asks.find(({ id, to }) => id === Number(askId) && to === userId);
    if (!ask) throw new Refusal(2024, '该申请已经处理过了');
    // Two who asked each other are friends once one of them agrees.
    this.asks = this.asks.filter(({ from, to }) => ![from, to].includes(ask.from) || ![from, to].includes(ask.to));
    if (!accepted) return;
    this.join(ask.from, ask.to);
    this.onAccept(ask);
  }
}
