import type { Cities } from '../cities/cities';
import { Channel, Chat, worldChannelId } from './chat';
import type { Friends } from './friends';
import type { Citizen } from './people';
import { neighbours } from './residents';
import { Talk, answer, opener } from './small-talk';

const secondMS = 1000;
const minuteMS = 60 * secondMS;

/**
 * How the others treat a player: they answer, speak up when it grows quiet, and look for friends. Players of whom no
 * phone has asked for news yet take part like the residents.
 */
export class Neighbours {
  private turn = 0;
  /** When somebody last turned to a player of his own accord. */
  private readonly approached = new Map<number, number>();
  /** Who has asked whom for his friendship: nobody asks twice. */
  private readonly asked = new Set<string>();

  constructor(private readonly game: Talk & { cities: Cities; chat: Chat; friends: Friends }) {
    const { chat, clock, friends } = game;
    friends.onAsk = ({ id, to }) => {
      if (this.isPlayed(to)) return;
      clock.after(4 * secondMS, () => {
        if (friends.requestsTo(to).some(ask => ask.id === id)) friends.answer(to, id, true);
      });
    };
    friends.onAccept = ({ from, to }) => {
      const [friend, player] = this.isPlayed(to) ? [from, to] : [to, from];
      if (!this.isPlayed(friend)) chat.say(chat.between(friend, player).id, friend, '很高兴认识你，以后生意上多照应！');
    };
  }
  private isPlayed(id: number) {
    return this.approached.has(id);
  }

  /** A player has said something: the one he talks to answers; in a public channel somebody does, and may want more. */
  hear({ id: channelId, members }: Channel, player: Citizen, text: string) {
    const { chat, clock, people } = this.game;
    if (!this.isPlayed(player.id)) this.approached.set(player.id, clock.nowMS);
    const partner = members?.find(id => id !== player.id);
    const speaker = partner ? people.citizen(partner) : this.speaker(player);
    if (this.isPlayed(speaker.id)) return;
    const reply = answer(this.game, speaker, player, text);
    clock.after(3 * secondMS, () => chat.say(channelId, speaker.id, reply));
    if (!partner) clock.after(9 * secondMS, () => this.befriend(speaker.id, player.id, '刚才聊得投缘，交个朋友？'));
  }
  private befriend(from: number, to: number, msg: string): boolean {
    const { friends } = this.game;
    const once = `${from} ${to}`;
    if (this.asked.has(once) || friends.pair(from, to) || friends.requestsTo(to).length) return false;
    this.asked.add(once);
    friends.ask(from, to, msg);
    return true;
  }

  /** A player is looking at the game: a quiet channel comes to life, and now and then somebody turns to him. */
  notice(player: Citizen) {
    const { chat, clock, friends } = this.game;
    const quiet = (channelId: number) => clock.nowMS - (chat.channel(channelId).records.at(-1)?.timeMS ?? 0);
    const cityChannel = chat.cityChannelOf(player.id);
    if (cityChannel && quiet(cityChannel) > minuteMS) this.speakUp(cityChannel, player);
    if (quiet(worldChannelId) > 4 * minuteMS) this.speakUp(worldChannelId, player);

    const approached = this.approached.get(player.id);
    this.approached.set(player.id, approached ?? clock.nowMS);
    if (!approached || clock.nowMS - approached < 2 * minuteMS) return;
    const friendly = friends.of(player.id).filter(({ id }) => !this.isPlayed(id));
    const found =
      friendly.length < 3 && neighbours.some(({ id }) => this.befriend(id, player.id, '在频道里见过你，交个朋友？'));
    if (!found && friendly.length && clock.nowMS - approached > 10 * minuteMS) {
      const { id } = friendly[++this.turn % friendly.length];
      chat.say(chat.between(id, player.id).id, id, opener(this.game, this.game.people.citizen(id), this.turn));
    } else if (!found) return;
    this.approached.set(player.id, clock.nowMS);
  }

  private speakUp(channelId: number, player: Citizen) {
    const speaker = this.speaker(player);
    this.game.chat.say(channelId, speaker.id, opener(this.game, speaker, this.turn));
  }
  /** The next one to speak among those of the city that the player looks at. */
  private speaker(player: Citizen): Citizen {
    const { cities, chat, people } = this.game;
    const city = cities.all.find(({ chatChannelId }) => chatChannelId === chat.cityChannelOf(player.id));
    const around = neighbours.filter(({ cityId }) => cityId === (city?.cityId ?? player.cityId));
    return people.citizen(around[++this.turn % around.length].id);
  }
}
