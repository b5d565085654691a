/*
 * Runs the player summary and the invitation address against a fake server that answers for one
 * signed-in player. Each case installs its answers through `signedIn`, which also starts the app's
 * data afresh, and then checks what the functions in `player` make of them.
 */
import { CityGameData } from './city-game-data';
import { fakeServer, freshStart } from './fake-server';
import { getBasePlayInfo, getQRCodeInvitation } from './player';

/**
 * Both `user` and `more` are spread last, so they override the defaults; an `undefined` in `more`
 * replaces a default answer.
 */
const signedIn = async (user: object, more = {}) => {
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7, phone: '13812345678', inviteCode: 'abc', ...user } }),
    'cityGamePlayer.getPlayer': () => ({ player: { userId: 7, cityId: 3, influence: 12 } }),
    'cityGameResource.getPlayerResources': () => ({ resources: [{ resId: 2, num: 12.345678 }] }),
    ...more,
  });
  await freshStart();
};

it.each([
  [{ nickName: '小明', headImg: 'https://pictures.example/7.png' }, '小明', /^https:\/\/pictures\.example\/7\.png$/],
  [{ nickName: '', headImg: 'face/7.png' }, '138****5678', /\/imgs\/common\/face\/7\.png$/],
  [{ headImg: '7.png' }, '138****5678', /\/imgs\/imgManger\/7\.png$/],
  [{ headImg: 'icon.png' }, '138****5678', /face\.svg$/], // he has chosen none, and nobody wears the platform's logo
])('sums up the player %j', async (user, nickname, headImg) => {
  await signedIn(user);
  const info = await getBasePlayInfo();
  expect(info).toMatchObject({ nickname, influence: 12, gold: 12.35, diamond: 0 });
  expect(info?.headImg).toMatch(headImg);
});

it('tells the money of now, though it came while the player’s record was on its way', async () => {
  // Waits for the warehouse with its 12.345678, then sets 99 before the player's record returns. A
  // summary made from what the load returned would show 12.35; only reading the item's `data`
  // after both calls gives 99.
  const getPlayer = async () => {
    const { PlayerResources } = CityGameData.inst;
    const { house } = (await PlayerResources.getData())!;
    PlayerResources.setData({ house, resources: [{ resId: 2, num: 99, houseId: 0, useNum: 0 }] });
    return { player: { influence: 12 } };
  };
  await signedIn({}, { 'cityGamePlayer.getPlayer': getPlayer });
  expect(await getBasePlayInfo()).toMatchObject({ gold: 99 });
});

it('knows nothing of a player who is signed out or can’t be loaded', async () => {
  await signedIn({}, { 'user.isLogin': () => ({ state: false }) });
  expect(await getBasePlayInfo()).toBeNull();
  await signedIn({}, { 'cityGamePlayer.getPlayer': undefined });
  expect(await getBasePlayInfo()).toBeNull();
});

it('invites into the viewed city', async () => {
  await signedIn({});

  // `searchParams` has undone one layer of percent encoding, this undoes a second, and base64 of
  // an encoded text remains.
  const data = decodeURIComponent(new URL(await getQRCodeInvitation()).searchParams.get('data')!);
  expect(decodeURI(atob(data))).toBe('abc;138*****678;{"cg":"3"}');
});
