import { deployment } from '../settings/deployment';
import { guessRegion } from './guess-region';

it('lets the map service’s script run in a frame that gets at nothing of the app', async () => {
  Object.assign(deployment, { mapServer: 'https://map.example' });
  const guess = guessRegion('13812345678');
  const frame = document.querySelector('iframe')!;
  expect(frame.getAttribute('sandbox')).toBe('allow-scripts');
  expect(frame.srcdoc).toMatch(
    /src="https:\/\/map\.example\/location\/ip\?ak=.*&amp;coor=bd09ll&amp;.*callback=notice"/,
  );
  const data = { data: { content: { address_detail: { city: '深圳市' } } } };
  dispatchEvent(new MessageEvent('message', { data: { data: { content: {} } } })); // somebody else's
  dispatchEvent(new MessageEvent('message', { source: frame.contentWindow, data }));
  expect(await guess).toBe('440300');
  expect(frame.isConnected).toBe(false);
});
