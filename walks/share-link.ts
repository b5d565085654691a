/** What follows the app's address in a link that a player shares: `n` names the page, `p` what it shows, `i` who shares. */
export const shareLink = (record: { n: string; p?: unknown; i?: string }) =>
  `?shareinto=${encodeURI(Buffer.from(JSON.stringify(record)).toString('base64'))}`;
