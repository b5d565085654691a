import { parseArgs } from 'node:util';
import { cast } from './accounts/players';
import { startSandbox } from './server';

const { values } = parseArgs({ options: { www: { type: 'string' }, port: { type: 'string' } } });
const { url, world } = await startSandbox({ www: values.www ?? 'www', port: Number(values.port ?? 8100) });
world.accounts.onSms = (phone, code) => console.log(`SMS to ${phone}: ${code}`);

const players = cast.map(({ phone, nickName, about }) => `  ${phone}  ${nickName}: ${about}`);
console.log(`
QXORA is at ${url}
These phone numbers have a player; any other number makes a new one:
${players.join('\n')}
SMS codes appear here.
`);
