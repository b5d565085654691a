import { afterAll, beforeAll, expect, it } from 'vitest';
import type { PictureUpload } from '../../../src/core/api/picture';
import { visit } from '../../testing';
import { Sandbox, startSandbox } from '../../server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ www: 'www' });
});
afterAll(() => sandbox.close());

async function call(method: string, params: object) {
  const response = await fetch(`${sandbox.url}rpc/v0`, { method: 'POST', body: JSON.stringify({ method, params }) });
  return (await response.json()) as { error?: object; result?: { code?: string; query?: { image: string }[] } };
}
const picture = async (path: string) => fetch(`${sandbox.url}imgs/${path}`);

it('serves what was uploaded under the name it got, and refuses what is no picture or not whole', async () => {
  const bytes = Buffer.from([0xff, 0xd8, 0xff, 0xe0]);
  const fileData = `data:image/jpeg;base64,${bytes.toString('base64')}`;
  const upload: PictureUpload = { fileName: '头像', fileData, fileSize: '4', fileType: 'jpeg', type: 1 };
  const { result } = await call('picture.uploadPicture', upload);
  const served = await picture(`imgManger/${result?.code}`);
  expect(Buffer.from(await served.arrayBuffer())).toEqual(bytes);
  for (const wrong of [{ fileSize: '5' }, { fileData: 'data:text/html;base64,AAAA' }, { fileType: '../x' }])
    expect((await call('picture.uploadPicture', { ...upload, ...wrong })).error).toBeDefined();
});

it('takes no picture from a player that lies elsewhere', async () => {
  const { call } = await visit(sandbox.world, '13812345678');
  const seen = 'https://a.example/seen.png';
  const tries = [
    call('user.setUserInfo', { headImg: seen }),
    call('guild.createGuild', { guild: { gId: 1, name: '守灯人', icon: seen } }, '123456'),
    call('market.userSaveGoods', { goods: { name: '月票', desc: '全新', price: 1, numberOfRemain: 1, backImg: seen } }),
    call('community.post', { item: { hostType: 'game', hostId: 1, title: '你好', content: '大家好', images: [seen] } }),
  ];
  for (const { error } of await Promise.all(tries)) expect(error?.message).toBe('请上传图片');
});

it('has drawn every picture that its banners and icons name', async () => {
  const { result } = await call('picture.imageLinks', {});
  const names = new Set(result?.query?.map(({ image }) => image));
  expect(names.size).toBeGreaterThan(5);
  for (const name of names) expect([name, (await picture(`common/${name}`)).status]).toEqual([name, 200]);
});
