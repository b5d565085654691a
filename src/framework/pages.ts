import { InjectionToken, Type, inject } from '@angular/core';

export interface PageClass<P> extends Type<P> {
  /** Asks the network for what the page will show, while the app still starts and the page can't be opened yet. */
  ahead?(): Promise<void>;
}

/** How a page is found and fetched. Each feature lists its pages in its pages.ts. */
export interface PageEntry<P = unknown> {
  /** The page's element name; links from the server and from other players name pages by it. */
  selector: string;
  /** Only pages that have a route name of their own. */
  segment?: string;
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
  constructor(readonly params: unknown) {}
}

/** In a page class: `readonly params = pageParams<{ id: number }>()`. */
export const pageParams = <T>(): T => inject(PageRef).params as T;
