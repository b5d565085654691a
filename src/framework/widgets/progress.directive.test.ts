/*
 * Renders a list of bars through the directive and reads their positions back, to see that one bad
 * record doesn't stop the rest.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Progress } from './progress.directive';

@Component({
  imports: [Progress],
  template: `@for (row of rows; track $index) {
    <progress [value]="row.done" [max]="row.total"></progress>
  }`,
})
class Rows {
  rows = [
    { done: 3, total: 4 },
    { done: undefined, total: 4 },
    { done: NaN, total: null },
    { done: '1', total: '2' },
  ];
}

it('shows all bars of a list, also where a record lacks its figures', () => {
  const fixture = TestBed.createComponent(Rows);
  fixture.detectChanges();
  const bars = (fixture.nativeElement as HTMLElement).querySelectorAll('progress');
  // `position` is value / max, and -1 for a bar without a value. The third row has neither figure:
  // 0 / 1 gives 0.
  expect(Array.from(bars, ({ position }) => position)).toEqual([0.75, 0, 0, 0.5]);
});
