import { pictureData } from '../media/picture-data';
import { fakeServer } from '../rpc/fake-server';
import { netConfig } from '../settings/net-config';
import { mediaData } from './media-data';

const root = netConfig.imgAllUrl;

it.each([
  ['a.png', `${root}/imgManger/a.png`],
  ['game/a.png', `${root}/common/game/a.png`],
  ['https://cdn.example/a.png', 'https://cdn.example/a.png'],
  ['http://cdn.example/a.png', 'http://cdn.example/a.png'],
  ['', ''],
  [undefined, ''],
  [null, ''],
])('finds the picture %j', (name, address) => {
  expect(pictureData.getPicture(name)).toBe(address);
  expect(mediaData.imageUrl(name)).toBe(address);
});
it('leaves pictures that come with the app where they are', () => {
  expect(mediaData.imageUrl('assets/icon.svg')).toBe('assets/icon.svg');
});

it('asks for the image links once, also when one has no picture, and gives a fresh list each time', async () => {
  const query = [
    { groupName: 'homeBanner', image: 'banner/1.webp', name: '一', linkType: 0, link: 'TaskPage' },
    { groupName: 'miningIcon', image: 'task.webp', name: '二', linkType: 0, link: 'TaskPage' },
    { groupName: 'homeBanner', name: '三', linkType: 0, link: 'TaskPage' },
  ];
  const server = fakeServer({ 'picture.imageLinks': () => ({ query }) });
  const first = await mediaData.imageLinks('homeBanner');
  expect(first.map(({ name, url }) => [name, url])).toEqual([['一', `${root}/common/banner/1.webp`], ['三', '']]); // prettier-ignore
  first.pop();
  expect(await mediaData.imageLinks('homeBanner')).toHaveLength(2);
  expect(server.calls).toHaveLength(1);
});
