import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { fakeServer } from '../../../core/rpc/fake-server';
import { pageHelp } from '../../../framework/page-help';
import { RoviVora, cityGameMethod } from '../../data';
import { CgPlayerCard } from './player-card';

const people = [
  { userId: 1, nickName: '沈知意' },
  { userId: 7, nickName: '周望舒' },
  { userId: 8, nickName: '顾川' },
];
function openCard() {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(cityGameMethod, 'getResourcesAndConifgs').mockRejectedValue(new Error('no warehouse'));
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1 } as never);
  fakeServer({
    'friend.getAllFriends': () => ({ friends: [{ id: 7, nickName: '', headImg: '' }] }),
    'cityGamePlayer.getPlayerContainFriendInfo': ({ userId }: { userId: number }) => {
      const player = people.find(person => person.userId === userId);
      if (!player) throw { code: 5, message: '' };
      return { player: { ...player, headImg: '7.png' } };
    },
  });
  const fixture = TestBed.createComponent(CgPlayerCard);
  return async (userId: number) => {
    fixture.componentRef.setInput('userId', userId);
    fixture.detectChanges();
    await new Promise(resolve => setTimeout(resolve));
    fixture.detectChanges();
    return fixture.nativeElement as HTMLElement;
  };
}

it('says that a player could not be loaded, and never shows the one before with his buttons', async () => {
  const show = openCard();
  expect((await show(7)).textContent).toContain('亲密度：0');
  const failed = (await show(9)).textContent;
  expect(failed).toContain('获取数据失败');
  expect(failed).not.toMatch(/周望舒|道具/);
});

it('asks only strangers for their friendship', async () => {
  const show = openCard();
  const asks = async (userId: number) => !!(await show(userId)).querySelector('[aria-label=加为好友]');
  expect([await asks(1), await asks(7), await asks(8)]).toEqual([false, false, true]);
});

it('offers no second gift at once when nobody knows whether the first one was given', async () => {
  const show = openCard();
  const gift = {
    resId: 9601,
    resName: '伴手礼盒',
    canUse: true,
    actionType: RoviVora.StoreHouseType.Person,
    remainNum: 5,
  };
  vi.mocked(cityGameMethod.getResourcesAndConifgs).mockResolvedValue({ res: [gift] } as never);
  const lost = { error: { code: -1, message: 'post error: lost' } };
  const use = vi.spyOn(api.cityGameCompany, 'useProps').mockResolvedValue(lost);
  const told = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const button = (card: HTMLElement, name: string) =>
    Array.from(card.querySelectorAll('button')).find(({ textContent }) => textContent.trim() === name);
  button(await show(7), '道具')!.click();
  button(await show(7), '使用')!.click();
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  expect(button(await show(7), '使用')).toBeUndefined();
  expect(use).toHaveBeenCalledOnce();
});
