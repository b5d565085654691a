import type { CityGame } from '../city-game';
import { worldChannelId } from './chat';
import type { Citizen } from './people';
import { neighbours, residents } from './residents';
import { answer, opener } from './small-talk';

const secondMS = 1000;
const minuteMS = 60 * secondMS;
const isResident = (id: number) => residents.some(resident => resident.id === id);

/** How the residents treat players: they answer, speak up when it grows quiet, and look for friends. */
export class Neighbours {
  private turn = 0;
  /** When somebody last turned to a player of his own accord. */
  private readonly approached = new Map<number, number>();

  constructor(private readonly game: CityGame) {
    const { chat, clock, friends, people } = game;
    chat.listeners.push((channel, { senderId, content }) => {
      if (isResident(senderId)) return;
      const partner = channel.members?.find(id => id !== senderId);
      const speaker = partner ?? this.speaker(people.citizen(senderId)).id;
      if (!isResident(speaker)) return;
      const reply = answer(game, people.citizen(speaker), people.citizen(senderId), content);
      clock.after(3 * secondMS, () => chat.say(channel.id, speaker, reply));
    });
    friends.onAsk = ({ id, to }) => {
      if (!isResident(to)) return;
      clock.after(4 * secondMS, () => {
        if (friends.requestsTo(to).some(ask => ask.id === id)) friends.answer(to, id, true);
      });
    };
    friends.onAccept = ({ from, to }) => {
      const [resident, player] = isResident(to) ? [to, from] : [from, to];
      if (isResident(resident) && !isResident(player))
        chat.say(chat.between(resident, player).id, resident, '很高兴认识你，以后生意上多照应！');
    };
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
    const friendly = friends.of(player.id).filter(({ id }) => isResident(id));
    const stranger = neighbours.find(({ id }) => !friends.pair(id, player.id));
    if (stranger && friendly.length < 3 && !friends.requestsTo(player.id).length)
      friends.ask(stranger.id, player.id, '在频道里见过你，交个朋友？');
    else if (friendly.length && clock.nowMS - approached > 10 * minuteMS) {
      const { id } = friendly[++this.turn % friendly.length];
      chat.say(chat.between(id, player.id).id, id, opener(this.game, this.game.people.citizen(id), this.turn));
    } else return;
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
