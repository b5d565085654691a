/*
 * Plays the purchase of a level through the real sheet and its alerts, with a fake server that
 * answers differently in each case. Each run opens the sheet, confirms twice, and then checks the
 * message, the price sent, whether the sheet has shut and how often the game was read.
 */
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { GameUpgradePage } from './game-upgrade.page';

/**
 * Waits for the button to appear, then takes the last one of that name in the document, so that an
 * alert opened later wins over what lies beneath it.
 */
const press = async (name: string) => {
  const button = () =>
    [...document.querySelectorAll<HTMLElement>('button')].filter(it => it.textContent?.trim() === name).at(-1);
  await vi.waitFor(() => expect(button()).toBeDefined());
  button()!.click();
};

// The columns are the case, the server's answer, the text expected in the alert, whether the sheet
// shuts, and optionally null for a game without a record. Leaving the last one out gives the
// default record, since only undefined triggers a default.
it.each<[string, () => unknown, string, boolean, null?]>([
  ['has been paid', () => ({ rst: 0 }), '恭喜你，游戏升级成功！', true],
  ['is the first one of a game never played', () => ({ rst: 0 }), '恭喜你，游戏升级成功！', true, null],
  ['is refused without a word', () => ({ rst: 3 }), '升级失败，请稍后再试', false],
  ['is refused', () => Promise.reject({ code: 7, message: '没有收藏' }), '升级失败，没有收藏', false],
  [
    'costs something else by now',
    () => Promise.reject({ code: -1, message: '价格已变化' }),
    '升级失败，价格已变化',
    true,
  ],
  [
    'costs more than there is',
    () => Promise.reject({ code: 1, message: '' }),
    '账户余额不足（剩余：12.5）去充值吧',
    false,
  ],
])('a level that %s', async (_, answer, said, shuts, record: object | null = { gId: 1, level: 1, experience: 4e6 }) => {
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'system.getCommonConfig': () => ({ rst: { RMBToQXS: 0.01 } }),
    'user.isLogin': () => ({ state: true }),
    'game.getMyGameInfoByIds': () => ({ myGames: [record] }),
    'game.getGameMineConfig': () => ({
      gameMineConfig: [
        { level: 1, qxtWei: 10e6, value: 100 },
        { level: 2, qxtWei: 40e6, value: 200 },
      ],
    }),
    'wallet.getUserTokensByTokenTypes': () => ({ tokens: [{ type: 2, balance: 12.5 }] }),
    'game.myGameUpgrade': answer,
  });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  UserData.inst.userChanged();
  startTestApp({ GameUpgradePage: { selector: 'page-game-upgrade', load: async () => GameUpgradePage } });
  const shut = vi.fn();
  // The modal's promise resolves when the sheet gives its answer, so shut counts its closings.
  void pageHelp.modal('GameUpgradePage' as never, { gId: 1 } as never).then(shut);
  await press('确认升级');
  await press('确定');
  await vi.waitFor(() => expect(document.querySelector('alert-box:last-child')?.textContent).toContain(said));
  // The record has 4e6 of the 10e6 of level 1, so 60 % of its 100 is still due: 60. Without a
  // record it is the full 100.
  expect(asked('game.myGameUpgrade')).toEqual([{ gId: 1, value: record ? 60 : 100 }]);
  await vi.waitFor(() => expect(shut).toHaveBeenCalledTimes(shuts ? 1 : 0));
  // before it is paid, and after any end that may have taken money, the game is read anew
  const reads = shuts || said.endsWith('再试') ? 4 : 3;
  await vi.waitFor(() => expect(asked('game.getMyGameInfoByIds').length).toBe(reads));
});
