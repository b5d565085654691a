import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { cityGameMethod } from '../../data';
import { CgPlayerCard } from './player-card';

it('says that a player could not be loaded, and never shows the one before with his buttons', async () => {
  vi.spyOn(cityGameMethod, 'getResourcesAndConifgs').mockRejectedValue(new Error('no warehouse'));
  vi.spyOn(api.cityGamePlayer, 'getPlayerContainFriendInfo').mockImplementation(async ({ userId }) =>
    userId === 7
      ? { result: { player: { userId, nickName: '周望舒', headImg: '7.png' } } }
      : { error: { code: 5, message: '' } },
  );
  const fixture = TestBed.createComponent(CgPlayerCard);
  const show = async (userId: number) => {
    fixture.componentRef.setInput('userId', userId);
    fixture.detectChanges();
    await fixture.whenStable();
    fixture.detectChanges();
    return fixture.nativeElement.textContent as string;
  };
  expect(await show(7)).toContain('亲密度：0');
  const failed = await show(8);
  expect(failed).toContain('获取数据失败');
  expect(failed).not.toMatch(/周望舒|道具/);
});
