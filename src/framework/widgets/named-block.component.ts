import { NgComponentOutlet } from '@angular/common';
import { Component, Type, computed, effect, inject, input, reflectComponentType, signal } from '@angular/core';
import { BLOCKS } from '../pages';
import { StateComponent } from './state.component';

/**
 * A component that the server names by its selector, with values for its inputs; nothing for a name that no feature
 * lists. It is fetched when it is needed, and has its inputs before it begins.
 */
@Component({
  selector: 'named-block',
  imports: [NgComponentOutlet, StateComponent],
  template: `
    @if (type(); as type) {
      <ng-container *ngComponentOutlet="type; inputs: given()" />
    } @else if (failed()) {
      <x-state failed="没有加载成功，请检查网络" (retry)="fetch()" />
    }
  `,
  styles: ':host { display: block }',
})
export class NamedBlockComponent {
  readonly name = input.required<string>();
  readonly inputs = input<{ key: string; value: unknown }[]>([]);
  readonly type = signal<Type<unknown> | undefined>(undefined);
  readonly failed = signal(false);
  private readonly blocks = inject(BLOCKS);
  /** The server may name inputs that this release doesn't have. */
  readonly given = computed(() => {
    const type = this.type();
    const known = new Set(type && reflectComponentType(type)?.inputs.map(({ templateName }) => templateName));
    return Object.fromEntries(
      this.inputs()
        .filter(({ key }) => known.has(key))
        .map(({ key, value }) => [key, value]),
    );
  });

  constructor() {
    effect(() => void this.fetch());
  }
  async fetch() {
    const name = this.name();
    this.failed.set(false);
    this.type.set(undefined);
    if (!Object.hasOwn(this.blocks, name)) return;
    try {
      const type = await this.blocks[name]();
      if (name === this.name()) this.type.set(type);
    } catch (error) {
      console.error(name, error);
      this.failed.set(true);
    }
  }
}
