import { InjectionToken, Type, inject } from '@angular/core';

export interface PageClass<P> extends Type<P> {
  /** Asks the network for what the page will show, while the app still starts and the page can't be opened yet. */
  ahead?(): Promise<void>;
}

/** How a page is found and fetched. Each feature lists its pages in its pages.ts. */
export interface PageEntry<P = unknown> {
  /** The page's element name; links from the server and from other players name pages by it. */
  selector: string;
  load: () => Promise<PageClass<P>>;
}

/** The components that the server may name, by selector, as the blocks of the home tab: src/app/blocks.ts. */
export const BLOCKS = new InjectionToken<Record<string, () => Promise<Type<unknown>>>>('blocks');

/** Name → entry of every page. Only the app knows them all: src/app/pages.ts fills this in. */
export interface Pages {}
export type PageName = keyof Pages;
export const PAGES = new InjectionToken<Record<string, PageEntry>>('pages');

type PageOf<N extends PageName> = Pages[N] extends { load: () => Promise<Type<infer P>> } ? P : never;
type ParamsOf<N extends PageName> = PageOf<N> extends { params: infer P } ? P : undefined;
/** What follows the name when a page is opened: nothing for a page without parameters. */
export type Args<N extends PageName> = undefined extends ParamsOf<N> ? [params?: ParamsOf<N>] : [params: ParamsOf<N>];

/** What a page that was opened as a modal closes with: its `done` is made by `modalAnswer`. */
export type AnswerOf<N extends PageName> = PageOf<N> extends { done: (answer?: infer A) => void } ? A : unknown;

/** The page that a component stands in: what it was opened with, and whether another one covers it. */
export class PageRef {
  covered = false;
  /** What it can't be shown without, and wasn't given. */
  missing = '';
  constructor(readonly params: unknown) {}
}

/** For each member that has to be there what it is, in words for the player. */
type Needs<T> = undefined extends T ? [] : [{ [K in keyof T as undefined extends T[K] ? never : K]: string }];

/**
 * What a page was opened with. In its class:
 *
 *     readonly params = pageParams<{ guId: number; isNew?: boolean }>({ guId: '公会' });
 *     readonly params = pageParams<{ search?: string } | undefined>();
 *
 * A link from the server may open any page, with nothing at all. One without what the page needs gets a page that says
 * so instead.
 */
export function pageParams<T>(...[needs]: Needs<T>): T {
  const page = inject(PageRef);
  if (!needs) return page.params as T;
  const params = (page.params ?? {}) as T;
  const missing = Object.entries<string>(needs).find(([key]) => params[key as keyof T] == null);
  if (!missing) return params;
  page.missing = missing[1];
  throw new Error(`opened without ${missing[0]}`);
}
