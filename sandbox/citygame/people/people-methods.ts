import { TransferEventCode } from '../../../src/core/enums/city-game';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { equipment } from '../goods/goods';
import { amountIn } from '../goods/warehouses';
import { putOn, wear } from './equipment';
import { skillConfigs } from './skills';

export const playerMethods: Methods<'cityGamePlayer'> = {
  getPlayer({ userId }, { world, session }) {
    const { id, cityId, influence } = world.cityGame.people.citizen(userId ?? session.me.id);
    return { player: { userId: id, cityId, influence } };
  },
  getPlayerContainFriendInfo({ userId }, { world, session }) {
    const { people, friends } = world.cityGame;
    const person = people.brief(userId);
    if (!person) throw new Refusal(2003, '没有找到该玩家');
    const { id, nickName, headImg } = person;
    return { player: { userId: id, nickName, headImg, intimacy: friends.pair(session.me.id, id)?.intimacy } };
  },
  getSkillConfigs: () => ({ configs: skillConfigs }),
  getPlayerSkills: ({ userId }, { world, session }) => ({
    skills: world.cityGame.people.citizen(userId ?? session.me.id).skills,
  }),
  studySkill({ skillId, level }, { world, session }) {
    const { people, warehouses } = world.cityGame;
    const { house, skills } = people.citizen(session.me.id);
    const known = skills.find(skill => skill.skillId === Number(skillId)) ?? { skillId: Number(skillId), level: 0 };
    const next = skillConfigs.find(config => config.id === known.skillId && config.level === known.level + 1);
    if (next?.level !== Number(level)) throw new Refusal(2140, '请从当前等级的下一级学起');
    const desc = `学习技能：${next.name} ${next.level} 级`;
    warehouses.move(house, warehouses.system, next.resCosts, desc, TransferEventCode.SYSTEM_DEDUCT);
    if (!known.level) skills.push(known);
    known.level = next.level;
    return {};
  },
  getCityConfigS: (_, { world: { cityGame } }) => ({
    list: cityGame.cities.all.map(city => ({ ...city, mayorName: cityGame.people.nameOf(city.mayorId ?? 0) })),
  }),
  enterCity({ cityId }, { world, session }) {
    const city = world.cityGame.cities.byId(cityId);
    if (city) world.cityGame.chat.listen(session.me.id, city.chatChannelId);
    return {};
  },
  getPlayerEquip({ userId }, { world, session }) {
    const { house, worn } = world.cityGame.people.citizen(userId ?? session.me.id);
    const equipList = [...equipment]
      .map(([resId, item]) => ({ resId, num: amountIn(house, resId), ...item, isWear: worn.includes(resId) }))
      .filter(({ num }) => num > 0);
    const influence = equipList.reduce((sum, item) => sum + (item.isWear ? item.influence : 0), 0);
    return { equipList, equipBonusInfo: { influence } };
  },
  wearEquip({ wearEquipIds }, { world, session }) {
    wear(world.cityGame.people.citizen(session.me.id), wearEquipIds.split(',').filter(Boolean).map(Number));
    return {};
  },
  wearSingleEquip({ wearEquipId }, { world, session }) {
    putOn(world.cityGame.people.citizen(session.me.id), Number(wearEquipId));
    return {};
  },
};
