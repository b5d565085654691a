/*
 * Checks that a code full of reserved characters survives being packed into an address within an
 * address.
 */
import { deployment } from '../../core/settings/deployment';
import { qqAddress } from './verifications';

it('hands the server’s code through QQ’s page unharmed', () => {
  Object.assign(deployment, { qqServer: 'https://qq.example', qqAppId: '1106' });
  // Left unencoded, the & would begin a second type parameter and the + would be read as a blank.
  const address = new URL(qqAddress('a&type=9 +/='));
  expect(address.origin + address.pathname).toBe('https://qq.example/oauth2.0/authorize');
  const back = new URL(address.searchParams.get('redirect_uri')!);
  expect(back.pathname).toBe('/rp');
  expect([...back.searchParams]).toEqual([
    ['route', 'bind'],
    ['type', '1002'],
    ['qxoraCode', 'a&type=9 +/='],
  ]);
});
