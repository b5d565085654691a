import { NgComponentOutlet } from '@angular/common';
import {
  Component,
  Type,
  computed,
  effect,
  inject,
  input,
  reflectComponentType,
  signal,
  untracked,
} from '@angular/core';
import { fetchPart } from '../framework/fetch-part';
import { BLOCKS } from '../framework/pages';
import { StateComponent } from '../framework/widgets/state.component';

type Load = () => Promise<Type<unknown>>;
const loaded = new WeakMap<Load, Type<unknown>>();
/** Fetches a block's code ahead: it then stands at its place at once. */
export async function loadBlock(load: Load): Promise<Type<unknown>> {
  const type = await load();
  loaded.set(load, type);
  return type;
}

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
    effect(() => {
      this.name();
      void untracked(() => this.fetch());
    });
  }
  async fetch() {
    const name = this.name();
    this.failed.set(false);
    const load = Object.hasOwn(this.blocks, name) ? this.blocks[name] : undefined;
    this.type.set(load && loaded.get(load));
    if (!load || this.type()) return;
    try {
      const type = await fetchPart(load);
      loaded.set(load, type);
      if (name === this.name()) this.type.set(type);
    } catch (error) {
      console.error(name, error);
      this.failed.set(true);
    }
  }
}
