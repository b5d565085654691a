import { Injectable } from '@angular/core';
import { toFixed } from '../../../core/util/numbers';

/** What is being loaded, with its share of the bar. The rest of it fills when the city opens. */
const weights = { style: 10, player: 20, companies: 20, ground: 10, build: 15, company: 15 };
export type LoadStep = keyof typeof weights;

/** How far loading has come. What failed counts as done: a missing picture must not hold the player up. */
@Injectable()
export class LoadProgress {
  private readonly steps = new Map<LoadStep, { total: number; done: number }>();

  /** Begins a step that waits for so many things; with none to wait for it is done. */
  expect(step: LoadStep, total = 1) {
    this.steps.set(step, { total, done: 0 });
  }
  /** One of the things has come, or a part of one. */
  arrived(step: LoadStep, share = 1) {
    const counted = this.steps.get(step);
    if (counted) counted.done = Math.min(counted.total, counted.done + share);
  }
  /** Runs a task as one of the things that a step waits for; a failed one gives nothing. */
  async wait<T>(step: LoadStep, task: Promise<T>): Promise<T | undefined> {
    const answer = await optional(task);
    this.arrived(step);
    return answer;
  }

  get percent(): number {
    let sum = 0;
    for (const [step, { total, done }] of this.steps) sum += weights[step] * (total ? done / total : 1);
    return toFixed(sum, 2);
  }
}

/** A failed load leaves on the screen what was there. */
export const optional = <T>(task: Promise<T>): Promise<T | undefined> =>
  task.catch((error: unknown) => void console.error(error));
