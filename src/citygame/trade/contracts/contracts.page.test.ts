/*
 * Plays through a contract that gets signed while its publisher is looking at it. The page runs
 * against a fake server whose answers come from one contract object, so changing that object's
 * state changes what the next query returns. The first confirmation has to be stopped before the
 * cancel request, and the second has to name the loss and go through.
 */
import { TestBed } from '@angular/core/testing';
import type { ContractDetail } from '../../../core/api/city-game-trade';
import { fakeServer } from '../../../core/rpc/fake-server';
import { PageRef } from '../../../framework/pages';
import { RoviVora } from '../../data';
import { cityGameContractLogs } from './contracts.page';

const { NoSign, Execution, cancel } = RoviVora.ConstractState;

it('withdraws an order only while nobody has signed it: after that the margin would be lost', async () => {
  // Published by company 7, the same id that the page gets below, so the contract is the company's
  // own.
  const contract = { id: 4, resId: 9101, orderNum: 5, margin: 30, publishPlayerCompanyId: 7, state: NoSign };
  const { asked } = fakeServer({
    'cityGameTrade.getConstractOrder': () => ({ constractDetails: [contract as ContractDetail] }),
    'cityGameTrade.cancelConstractOrder': () => void (contract.state = cancel),
    'cityGameResource.getResourceConfigs': () => ({ configs: [] }),
  });
  // The methods do nothing, so no resize is ever reported during the test.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
      unobserve() {}
    },
  );
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({ id: 7 }) }] });
  const fixture = TestBed.createComponent(cityGameContractLogs);
  fixture.detectChanges();
  const page = fixture.componentInstance;
  const [published] = page.lists;
  await published.restart();
  const [row] = published.rows;
  const text = () => {
    // The view is refreshed before each look, so the text matches the page's present state.
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).textContent!;
  };
  // Takes the last button with that name, as several may be in the document at once.
  const tap = (name: string) =>
    Array.from((fixture.nativeElement as HTMLElement).querySelectorAll('button'))
      .filter(button => button.textContent?.trim() === name)
      .at(-1)!
      .click();
  const confirm = async (question: string, outcome: string) => {
    page.dealConstrct(row);
    expect(text()).toContain(question);
    tap('确定');
    await vi.waitFor(() => expect(text()).toContain(outcome));
  };

  // The row was loaded before this, so the first question still promises the 30 back. The check
  // then finds the new state and updates the row, which is why the second question speaks of
  // losing them.
  contract.state = Execution; // while she looks at it
  await confirm('退回保证金30金币', '合同状态已经变化');
  expect(asked('cityGameTrade.cancelConstractOrder')).toEqual([]);
  await confirm('损失保证金30金币', '操作成功');
  expect(asked('cityGameTrade.cancelConstractOrder')).toHaveLength(1);
});
