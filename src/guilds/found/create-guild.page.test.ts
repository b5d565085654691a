/*
 * Tests the sheet that founds a guild, above all that it is paid for only once. `open` sets up a
 * fake server, a page with a name filled in and a substitute for the navigation; `founded` then
 * tells which founding requests arrived. The tests go through the ways to pay twice or unseen:
 * before the price is known, parallel calls, a double tap, a reopened sheet and a lost answer. The
 * last one checks how a typed name is trimmed.
 */
import { TestBed } from '@angular/core/testing';
import { clearAllDataItemsCache } from '../../core/data/data-item';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { NavStack } from '../../framework/nav-stack';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { CreateGuildPage } from './create-guild.page';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  // Otherwise data loaded in one test, such as a price, could answer for the next one's server.
  clearAllDataItemsCache();
});
afterEach(() => {
  vi.restoreAllMocks();
  // Removes the `fetch` that `open` puts in place, so that a later test doesn't wrap it once more.
  vi.unstubAllGlobals();
});

/** The sheet, on a server that founds guilds; `lost`: the answers about that get lost. */
function open({ price = 500, lost = false }: { price?: number; lost?: boolean } = {}) {
  // Undefined until a guild has been founded. The query for one's own guild returns it too, which
  // is how a founding without an answer can be found.
  let guId: number | undefined;
  const server = fakeServer({
    'system.getCommonConfig': () => ({ rst: { costGuildQXS: price, RMBToQXS: 0.01 } }),
    'wallet.getUserTokensByTokenTypes': () => ({ tokens: [{ type: 2, balance: 900 }] }),
    'guild.createGuild': () => ({ rst: { id: (guId = 77) } }),
    'guild.getMyGuildIdByGameIds': () => ({ rst: [{ gId: 3, guId }] }),
  });
  // Has to be read before the stub takes its place, or the stub would call itself.
  const answer = fetch;
  vi.stubGlobal('fetch', async (url: string, request: { body: string }) => {
    const reply = await answer(url, request as RequestInit);
    // Thrown only after the server has replied: the guild exists by then, and just the answer is
    // lost.
    if (lost && request.body.includes('createGuild')) throw new TypeError('Failed to fetch');
    return reply;
  });
  const close = vi.fn();
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  vi.spyOn(pageHelp, 'alert').mockReturnValue();
  TestBed.configureTestingModule({
    providers: [
      { provide: PageRef, useValue: new PageRef({ gId: 3 }) },
      { provide: NavStack, useValue: { close } },
    ],
  });
  const fixture = TestBed.createComponent(CreateGuildPage);
  const page = fixture.componentInstance;
  page.form.guildName = '长街灯市';
  // A function, so that the requests are read when the test asks, not while the page is set up.
  return { fixture, page, close, founded: () => server.asked('guild.createGuild') };
}

it('sells nothing before the price is known, and then once however often it is tapped', async () => {
  const { page, close, founded } = open();
  // No price has been loaded yet, so this call must send nothing.
  await page.createGuild();
  expect(founded()).toEqual([]);
  await page.InitUserQXT();
  // The price in money is 500 × 0.01 = 5.
  expect(page).toMatchObject({ create_expense: 500, cny_money: 5, token_coin: 900 });
  // Both calls start before either has its answer; one request and one closing must come of them.
  await Promise.all([page.createGuild(), page.createGuild()]);
  expect(founded()).toMatchObject([
    { guild: { name: '长街灯市', icon: 'guild_logo/guild1.png', gId: 3, level: 0, isExamine: 0 } },
  ]);
  expect(close).toHaveBeenCalledExactlyOnceWith(77);
});

it('shows who asks for the price again with a double tap what he would pay, and doesn’t found the guild at once', async () => {
  const { fixture, page, founded } = open();
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  // Puts the sheet in its failed state, where the button offers to try again.
  page.failure = '网络错误';
  const button = (name: string) =>
    vi.waitFor(() => {
      // Each attempt redraws the sheet first, until the enabled button bears the expected name.
      fixture.changeDetectorRef.markForCheck();
      fixture.detectChanges();
      const found = element.querySelector('.purse button:enabled')!;
      expect(found.textContent.trim()).toBe(name);
      return found;
    });
  fingerTap(await button('重试'), DOUBLE_TAP_MS);
  // The second tap meets the button that has taken the place of the first.
  fingerTap(await button('创建'), 0);
  // Leaves time for a request that was wrongly set off; checked at once, the empty list would
  // prove little.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(founded()).toEqual([]);
});

it('pays once, also when the sheet is closed and opened again meanwhile', async () => {
  const { page, founded } = open({ price: 0 }); // nothing is a price, too
  await page.InitUserQXT();
  // A second component stands for the reopened sheet. It already has the name typed in the first,
  // and its price is set by hand to spare another loading.
  const again = TestBed.createComponent(CreateGuildPage).componentInstance;
  again.create_expense = 0;
  expect(again.form.guildName).toBe('长街灯市');
  await Promise.all([page.createGuild(), again.createGuild()]);
  expect(founded()).toHaveLength(1);
});

it('finds the guild that was founded though no answer came, and pays no second time', async () => {
  const { page, close, founded } = open({ lost: true });
  await page.InitUserQXT();
  await page.createGuild();
  expect(founded()).toHaveLength(1);
  // The number 77 can only have come from the query for the player's guild, since the founding's
  // own answer was lost.
  expect(close).toHaveBeenCalledExactlyOnceWith(77);
});

// Blanks, tabs and the wide space go, and 8 characters become 7. The balloon takes two UTF-16
// units, 8 with the six before it; it must vanish whole, not leave half a character.
it.each([
  [' 长 街\t灯市　', '长街灯市'],
  ['一二三四五六七八', '一二三四五六七'],
  ['一二三四五六🎈', '一二三四五六'],
])('makes a name of "%s"', (typed, name) => {
  const { page } = open();
  const field = Object.assign(document.createElement('input'), { value: typed });
  page.disabledSpace(field);
  // The field has to show the same name as the form holds, or the player would see something other
  // than what is sent.
  expect([page.form.guildName, field.value]).toEqual([name, name]);
});
