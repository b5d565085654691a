import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { GameMiningComponent } from './game-mining.component';

it('begins with the first level where the server has no record of the player yet', async () => {
  for (const say of ['log', 'error'] as const) vi.spyOn(console, say).mockReturnValue();
  fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1, vipLevel: 0 } }),
    'game.getMyGameInfoByIds': () => ({ myGames: [null] }),
    'game.getGameMineConfig': () => ({ gameMineConfig: [{ level: 1, qxtWei: 10e6, value: 100 }] }),
    'vipSystem.getVipPermissonsByVipLevels': () => ({ permissionsOfVipLevels: [{}] }),
  });
  const panel = TestBed.createComponent(GameMiningComponent);
  panel.componentRef.setInput('gId', 7);
  panel.componentRef.setInput('game', { id: 7, name: '棋局', icon: '' });
  panel.autoDetectChanges();
  const { textContent } = panel.nativeElement as HTMLElement;
  expect(textContent).toContain('Lv.--');
  await vi.waitFor(() => expect((panel.nativeElement as HTMLElement).textContent).toMatch(/Lv\.1.*0\/10/s));
});
