/*
 * Checks that a block named by the server is fetched, can be retried after a failure and has its
 * inputs before it starts, while unlisted names show nothing.
 */
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BLOCKS } from '../framework/pages';
import { NamedBlockComponent } from './named-block.component';

@Component({ selector: 'hot-game', template: '{{ first }}' })
class HotGame {
  readonly gIds = input<number[]>([]);
  first?: number;
  /**
   * Reads the input once, so 7 appears only if gIds was set before this ran.
   */
  ngOnInit() {
    this.first = this.gIds()[0];
  }
}

// Every plain object inherits toString, so that name must not pass for a listed block.
it.each([
  ['hot-game', '7'],
  ['toString', ''],
  ['next-release', ''],
])('shows the component %s that the server names, with its inputs', async (name, text) => {
  // The first load fails, so the text can only come after a tap on retry.
  const hotGame = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(HotGame);
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({ providers: [{ provide: BLOCKS, useValue: { 'hot-game': hotGame } }] });
  const fixture = TestBed.createComponent(NamedBlockComponent);
  fixture.componentRef.setInput('name', name);
  fixture.componentRef.setInput('inputs', [
    { key: 'gIds', value: [7, 8] },
    { key: 'ngOnInit', value: 'not an input' },
  ]);
  fixture.autoDetectChanges();
  const element: HTMLElement = fixture.nativeElement;
  if (text) await vi.waitFor(() => element.querySelector('button')!.click()); // 重试
  await vi.waitFor(() => expect(element.textContent?.trim()).toBe(text));
});
