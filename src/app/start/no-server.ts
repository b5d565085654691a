import { Component, inject } from '@angular/core';
import { Icon } from '../../theme/icon';
import { FirstPage } from './first-page';

/** Stands in for the first page while the server can't be reached. */
@Component({
  selector: 'no-server',
  imports: [Icon],
  template: `
    <div class="page city">
      <main>
        <div class="state" role="status">
          <x-icon name="failed" />
          <span>{{ first.trying ? '正在连接服务器…' : '连接不上服务器，请检查网络' }}</span>
          <button class="btn yes" type="button" (click)="first.retry()">重试</button>
        </div>
      </main>
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
    }
    main {
      display: grid;
      place-content: center;
    }
    .btn {
      min-width: 9em;
    }
  `,
})
export class NoServer {
  readonly first = inject(FirstPage);
}
