import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { PageRef } from '../../../framework/pages';
import { cityGameContractRelease } from './release.page';

it('empties the form once the order is published, and keeps it after a refusal', async () => {
  let answer: object = { error: { code: 2001, message: '金币不足' } };
  const sent: unknown[] = [];
  fakeServer({
    'cityGameTrade.publishConstractOrder': order => {
      sent.push(order);
      if ('error' in answer) throw answer.error;
      return {};
    },
  });
  const params = { id: 7, resLists: [{ name: '小麦', resId: 9101 }] };
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(params) }] });
  const fixture = TestBed.createComponent(cityGameContractRelease);
  fixture.detectChanges();
  const page = fixture.componentInstance;
  const tap = (name: string) =>
    Array.from((fixture.nativeElement as HTMLElement).querySelectorAll('button'))
      .filter(button => button.textContent?.trim() === name)
      .at(-1)!
      .click();
  const publish = async (says: string) => {
    tap('发布合约');
    fixture.detectChanges();
    tap('确定');
    await vi.waitFor(() => {
      fixture.detectChanges();
      expect((fixture.nativeElement as HTMLElement).textContent).toContain(says);
    });
    tap('确定');
    fixture.detectChanges();
  };
  Object.assign(page.inputDatas, { times: 2, num: 5, price: 40, deposit: 30 });
  await publish('发布失败：金币不足');
  expect(page.inputDatas).toMatchObject({ times: 2, num: 5, price: 40, deposit: 30 });
  answer = {};
  await publish('发布成功');
  expect(page.inputDatas).toEqual({ name: '小麦', resId: 9101, times: null, num: null, price: null, deposit: null });
  tap('发布合约'); // asks for what to order, not for one more of the same
  expect(page.errText).toBe('采购时限为正整数');
  expect(sent).toHaveLength(2);
});
