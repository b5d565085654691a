import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { PageRef } from '../../framework/pages';
import { MemberAuditPage } from './member-audit.page';

it('shows who applies in the order of the list, however the server’s records come', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  fakeServer({
    'guild.getGuildMemberList': () => ({ rst: [9, 4, 7] }),
    'guild.getGuildMemberInfoByIds': () => ({ rst: [4, 7, 9].map(id => ({ id, uId: id, nickName: `${id}` })) }),
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({ guId: 501 }) }] });
  const { list } = TestBed.createComponent(MemberAuditPage).componentInstance;
  await list.more();
  expect(list.rows.map(({ id }) => id)).toEqual([9, 4, 7]);
});
