/*
 * Starts the sandbox from the command line and prints its address and the phone numbers to sign in
 * with.
 */
import { parseArgs } from 'node:util';
import { cast } from './accounts/players';
import { startSandbox } from './server';

const { values } = parseArgs({ options: { www: { type: 'string' }, port: { type: 'string' } } });
/**
 * Options arrive as text, so the port is converted; without options it serves `www` on port 8100.
 */
const { url, world } = await startSandbox({ www: values.www ?? 'www', port: Number(values.port ?? 8100) });
// Codes are printed here, which is how one gets them to sign in.
world.accounts.onSms = (phone, code) => console.log(`SMS to ${phone}: ${code}`);

const players = cast.map(({ phone, nickName, about }) => `  ${phone}  ${nickName}: ${about}`);
console.log(`
QXORA is at ${url}
Sign in and try the city: 任务 on the left says what to do next, and every building opens something.
The lighthouse 启明星港 in the middle of the city leads to the platform with its wallet, games and mining.

These phone numbers have a player; any other number makes a new one, who is shown around:
${players.join('\n')}
SMS codes appear here.
`);
