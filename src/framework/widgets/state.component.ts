import { Component, computed, input, output } from '@angular/core';
import { Icon } from '../../theme/icon';

/**
 * Stands where rows will be, and says how matters stand: on their way (`loading`), not loaded with a way to try again
 * (`failed`), or none there.
 */
@Component({
  selector: 'x-state',
  imports: [Icon],
  host: {
    '[class.state]': 'failed() || !loading()',
    '[attr.role]': "failed() ? 'alert' : loading() ? 'status' : null",
  },
  template: `
    @if (failed()) {
      <x-icon name="failed" />
      <span>{{ failed() }}</span>
      <button type="button" class="btn" (click)="retry.emit()">{{ isForPlayers() ? '去登录' : '重试' }}</button>
    } @else if (loading()) {
      <div class="ghosts">
        <span class="unseen">加载中…</span>
        @for (row of ghosts; track row) {
          <div class="row">
            <i class="face"></i>
            <div class="main"><i></i><i></i></div>
          </div>
        }
      </div>
    } @else {
      <x-icon name="empty" />
      <span>{{ text() }}</span>
    }
  `,
  styles: `
    :host:not(.state) {
      display: block;
    }
    /* Not at once: what comes from the caches shows without a flicker. */
    .ghosts {
      mask-image: linear-gradient(#000, #0000);
      animation: fadeIn 0.3s 0.2s backwards;
    }
    i {
      display: block;
      height: 0.8em;
      border-radius: 4px;
      background: var(--raised);
    }
    .face {
      height: var(--tap);
      border-radius: 8px;
    }
    .main > i + i {
      width: 55%;
      margin-top: var(--s2);
    }
  `,
})
export class StateComponent {
  /** Said when there is nothing. */
  readonly text = input('没有更多啦');
  readonly loading = input(false);
  /** Why there is nothing, in words for the user. */
  readonly failed = input('');
  readonly retry = output();
  /** Trying again leads to the sign-in page. */
  protected readonly isForPlayers = computed(() => this.failed().startsWith('登录后'));
  protected readonly ghosts = [1, 2, 3, 4, 5, 6];
}
