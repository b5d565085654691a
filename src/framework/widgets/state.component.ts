import { Component, ElementRef, computed, inject, input, output } from '@angular/core';
import { Failure } from '../../core/rpc/failure';
import { Icon } from '../../theme/icon';
import { signInHere } from '../sign-in-here';

/**
 * Stands where rows will be, and says how matters stand: on their way (`loading`), not loaded with a way to try again
 * (`failed`), or none there. What only players have begins with the sign-in page, and is tried again after that.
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
      <button type="button" class="btn" (click)="tryAgain()">{{ needsPlayer() ? '去登录' : '重试' }}</button>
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
    /* A box stands in the middle: it would shrink around its buttons. */
    :host-context(.popup) .row:nth-of-type(n + 3) {
      display: none;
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
  /** Why there is nothing: a failure, or words for the user. */
  readonly failed = input<Failure | string>('');
  readonly retry = output();
  protected readonly needsPlayer = computed(() => {
    const failed = this.failed();
    return failed instanceof Failure && failed.needsPlayer;
  });
  protected readonly ghosts = [1, 2, 3, 4, 5, 6];
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected tryAgain() {
    if (!this.needsPlayer()) return this.retry.emit();
    void signInHere(() => this.host.isConnected && this.retry.emit()); // its page may have shown the player's already
  }
}
