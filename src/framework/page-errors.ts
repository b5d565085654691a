import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { PageLife } from './page-life';

/** One page with a failing template stops the round of change detection: the others still get theirs. */
@Injectable()
export class PageErrors implements ErrorHandler {
  private readonly injector = inject(Injector);
  handleError(error: unknown) {
    console.error(error);
    this.injector.get(PageLife).refreshOthers();
  }
}
