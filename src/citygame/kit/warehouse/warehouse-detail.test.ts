import { TestBed } from '@angular/core/testing';
import { fingerTap } from '../../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../../framework/box/second-tap';
import { CgWarehouseDetail } from './warehouse-detail';

it('asks who taps twice how much he gives back, and isn’t called off by the second tap', () => {
  const fixture = TestBed.createComponent(CgWarehouseDetail);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  const buyBack = { can: true, type: 1, price: 6 };
  fixture.componentRef.setInput('info', { resId: 7, resName: '新米', icon: '', remainNum: 60, buyBack });
  fixture.detectChanges();
  const tap = (name: string, sinceMS: number) => {
    fingerTap(
      [...element.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === name)!,
      sinceMS,
    );
    fixture.detectChanges();
  };
  tap('回收', DOUBLE_TAP_MS); // the box has stood there for a while
  tap('取消', 0); // it has come to lie there
  expect(fixture.componentInstance.showBuyBack).toBe(true);
});
