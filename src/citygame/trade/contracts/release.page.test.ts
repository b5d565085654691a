/*
 * Publishes the same order twice through the real popups, first refused and then accepted by a
 * fake server. It checks that the sole resource the company may order is chosen by itself, and
 * that the typed numbers survive both outcomes.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { PageRef } from '../../../framework/pages';
import { cityGameContractRelease } from './release.page';

it('offers what the company may buy wholesale, and keeps the form after a refusal and for the next order', async () => {
  // Read by the publish handler at each call, so replacing it later turns the refusal into a
  // success.
  let answer: object = { error: { code: 2001, message: '金币不足' } };
  const sent: unknown[] = [];
  const trade = { companyConfigId: 1053, level: 1 };
  fakeServer({
    'cityGameCompany.getCompanyTradeOrWorkConfigs': () => ({
      configs: [
        [
          { ...trade, resId: 9102, wholesale: true },
          { ...trade, resId: 9101, buy: true },
        ],
      ],
    }),
    'cityGameResource.getResourceConfigs': ({ resIds }: { resIds: number[] }) => ({
      resInfos: resIds.map(id => ({ id, name: id === 9101 ? '小麦' : '面粉' })),
    }),
    'system.getCommonConfig': () => ({}),
    'cityGameCity.getCityTax': () => ({}),
    'cityGameTrade.publishConstractOrder': order => {
      // Recorded before the possible throw, so the refused attempt counts towards the two expected
      // at the end.
      sent.push(order);
      if ('error' in answer) throw answer.error;
      return {};
    },
  });
  const params = { id: 7, companyConfigId: 1053, companyLv: 1 };
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(params) }] });
  const fixture = TestBed.createComponent(cityGameContractRelease);
  fixture.detectChanges();
  const page = fixture.componentInstance;
  page.willEnter();
  // The resource is filled in once the goods have loaded, so the form isn't touched before that.
  await vi.waitFor(() => expect(page.inputDatas).toMatchObject({ name: '小麦', resId: 9101 }));
  // Of the two configs, 9102 is marked wholesale but not buy and must not be offered.
  expect(page.list).toHaveLength(1);
  const tap = (name: string) =>
    Array.from((fixture.nativeElement as HTMLElement).querySelectorAll('button'))
      .filter(button => button.textContent?.trim() === name)
      .at(-1)!
      .click();
  const publish = async (says: string) => {
    tap('发布合同');
    // The question has to be rendered before its button can be found.
    fixture.detectChanges();
    tap('确定');
    await vi.waitFor(() => {
      fixture.detectChanges();
      expect((fixture.nativeElement as HTMLElement).textContent).toContain(says);
    });
    // Closes the message about the outcome, so that the next round starts from the form.
    tap('确定');
    fixture.detectChanges();
  };
  const order = { times: 2, num: 5, price: 40, deposit: 30 };
  Object.assign(page.inputDatas, order);
  await publish('发布失败：金币不足');
  expect(page.inputDatas).toMatchObject(order);
  answer = {};
  await publish('发布成功');
  expect(page.inputDatas).toMatchObject(order);
  expect(sent).toHaveLength(2);
});
