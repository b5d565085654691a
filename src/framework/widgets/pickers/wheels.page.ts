import { Component, computed, signal } from '@angular/core';
import { BLKComponent } from '../../blk-component';
import { modalAnswer } from '../../nav-stack';
import { pageParams } from '../../pages';
import { fitted } from './fitted';
import type { WheelOption } from './wheel.component';
import { WheelsComponent } from './wheels.component';

/** Lets the player choose one value in each column. Opened by `pickFrom`. */
@Component({
  selector: 'page-wheels',
  imports: [WheelsComponent],
  template: `<x-wheels
    [title]="params.title"
    [columns]="columns()"
    [chosen]="chosen()"
    (turn)="turn($event)"
    (cancel)="done()"
    (done)="done(chosen())"
  />`,
})
export class WheelsPage extends BLKComponent {
  override pageName = 'WheelsPage';
  /** What a column offers may depend on what is chosen in the others. */
  readonly params = pageParams<{
    title: string;
    chosen: string[];
    columns: (chosen: string[]) => WheelOption[][];
  }>({ title: '选项', chosen: '选项', columns: '选项' });
  readonly done = modalAnswer<string[]>();
  private readonly turned = signal(this.params.chosen);
  readonly columns = computed(() => this.params.columns(this.turned()));
  readonly chosen = computed(() => fitted(this.columns(), this.turned()));

  turn([column, value]: [number, string]) {
    this.turned.set(Object.assign([...this.chosen()], { [column]: value }));
  }
}
