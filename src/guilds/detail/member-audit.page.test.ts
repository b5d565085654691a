/*
 * Tests the list of applicants against a fake server: its order, and that a double tap on refusing
 * all hits only the rows that were visible. Both tests create the page's component directly, with
 * guild 501 as its parameter, and load the first rows through `list.more`.
 */
import { TestBed } from '@angular/core/testing';
import { GuildAppointRemoveCode } from '../../core/enums/guild';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { MemberAuditPage } from './member-audit.page';

it('shows who applies in the order of the list, however the server’s records come', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // The ids come as 9, 4, 7 but the records as 4, 7, 9; the page must follow the ids.
  fakeServer({
    'guild.getGuildMemberList': () => ({ rst: [9, 4, 7] }),
    'guild.getGuildMemberInfoByIds': () => ({ rst: [4, 7, 9].map(id => ({ id, uId: id, nickName: `${id}` })) }),
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({ guId: 501 }) }] });
  const { list } = TestBed.createComponent(MemberAuditPage).componentInstance;
  await list.more();
  expect(list.rows.map(({ id }) => id)).toEqual([9, 4, 7]);
});

it('refuses with a double tap those who were on show, and nobody who takes their place', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  // Applicants 1 to 20. The server answers with the first 8 still waiting, whatever page is asked
  // for, so after 1 to 8 are refused, 9 to 16 take their place.
  let waiting = Array.from({ length: 20 }, (_, i) => i + 1);
  fakeServer({
    'guild.getGuildMemberList': () => ({ rst: waiting.slice(0, 8) }),
    'guild.getGuildMemberInfoByIds': ({ ids }: { ids: number[] }) => ({ rst: ids.map(id => ({ id, uId: id })) }),
    'guild.checkCuildMember': ({ toIds }: { toIds: number[] }) => {
      waiting = waiting.filter(id => !toIds.includes(id));
      return { rst: GuildAppointRemoveCode.GUILD_APPOINT_REMOVE_SUCCESS };
    },
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({ guId: 501 }) }] });
  const page = TestBed.createComponent(MemberAuditPage).componentInstance;
  const button = document.createElement('button');
  document.body.append(button);
  let refused: Promise<void> | undefined;
  // The promise is kept so that the test can wait for the refusal that a tap sets off.
  button.addEventListener('click', () => (refused = page.refuseAll()));
  await page.list.more();
  fingerTap(button, DOUBLE_TAP_MS);
  await refused;
  // By now the new rows are in. An ignored tap leaves `refused` as the old, settled promise.
  fingerTap(button, 0);
  await refused;
  // 20 less 8. Had the second tap counted, only 4 would be left.
  expect(waiting).toHaveLength(12);
});
