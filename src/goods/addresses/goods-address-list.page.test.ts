/*
 * Checks what the address list tells when the answer to a deletion is lost, by calling
 * `abortAddress` directly on a page whose server calls are mocked.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import type { GoodsAddress } from '../../core/api/goods-records';
import { UserData } from '../../core/data/user-data';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { GoodsAddressList } from './goods-address-list.page';

it('doesn’t say that an address couldn’t be deleted which is gone: only the answer got lost', async () => {
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678' });
  vi.spyOn(api.market, 'getGoodsAddressByUid').mockResolvedValue({ result: { list: [] } });
  // The call resolves with an error instead of rejecting, while the list read afterwards is empty,
  // as if the record were gone.
  vi.spyOn(api.market, 'abortGoodsAddres').mockResolvedValue({ error: { code: -1, message: 'post error: lost' } });
  const told = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const page = TestBed.createComponent(GoodsAddressList).componentInstance;
  await page.abortAddress({ id: 3, name: '沈知意', phone: '13812345678', address: '' } as GoodsAddress);
  // Exactly once: reading the list again must add no message of its own.
  expect(told).toHaveBeenCalledExactlyOnceWith('没有收到回复，操作可能已经完成，请核对后再试');
});
