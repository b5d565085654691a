import { Component, computed, inject, input, output, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { failureText } from '../../core/rpc/failure';
import { type Markup, toHtml } from '../markup';
import { BoxComponent } from './box.component';

export interface AlertInput {
  /** Of an <input>; text unless told otherwise. */
  type?: string;
  /** Under which a handler finds what was typed, else its position. */
  name?: string | number;
  label?: string;
  placeholder?: string;
  value?: string | number;
  checked?: boolean;
  /** Called when a box or a choice is ticked. */
  handler?: (input: AlertInput) => void;
}
export interface AlertButton {
  text: string;
  cssClass?: string;
  /**
   * Gets what was typed, or the values that were ticked. The alert closes, unless it gives false. While a promise of it
   * runs its button is busy; a failure keeps the alert open and is told in it.
   */
  handler?: (answer: any) => unknown; // eslint-disable-line @typescript-eslint/no-explicit-any -- each knows its own inputs
}
export interface AlertRecord {
  title?: string;
  subTitle?: string;
  /** A text is shown as it stands; for tags use markup`<b>${name}</b>`. */
  message?: string | Markup;
  cssClass?: string;
  /** False: only the buttons close it, and the ways back where one of them only closes. */
  enableBackdropDismiss?: boolean;
  inputs?: AlertInput[];
  /** A text makes a button that only closes. What a single one does happens however the alert is closed. */
  buttons?: (string | AlertButton)[];
}

/** Words of buttons that lead nowhere, even where the page wants to hear of them: the ways back do the same. */
const closing = new Set(['取消', '关闭']);
const isTicked = ({ type }: AlertInput) => type === 'checkbox' || type === 'radio';

/** What `pageHelp.alert` shows. */
@Component({
  selector: 'alert-box',
  imports: [BoxComponent],
  template: `
    @if (open()) {
      @let it = record();
      <x-box
        [title]="hasMore() ? it.title! : ''"
        [label]="it.title || '提示'"
        [fixed]="isFixed()"
        [told]="isTold()"
        (shut)="leave()"
      >
        <div class="body">
          @if (it.title && !hasMore()) {
            <p class="msg">{{ it.title }}</p>
          }
          @if (it.subTitle) {
            <p class="msg">{{ it.subTitle }}</p>
          }
          @if (it.message) {
            <p class="msg" [innerHTML]="message()"></p>
          }
          @for (field of it.inputs; track field) {
            @if (ticked(field)) {
              <label class="tick">
                <input name="alert" [type]="field.type" [checked]="field.checked" (change)="tick(field, $event)" />
                {{ field.label }}
              </label>
            } @else {
              <label class="field">
                {{ field.label }}
                <input
                  [type]="field.type || 'text'"
                  [placeholder]="field.placeholder ?? ''"
                  [value]="field.value ?? ''"
                  (input)="type(field, $event)"
                />
              </label>
            }
          }
          @if (fault()) {
            <p class="tip" role="alert">{{ fault() }}</p>
          }
        </div>
        @if (buttons().length) {
          <div class="actions" [class.tall]="buttons().length > 2">
            @for (button of buttons(); track button) {
              <button
                type="button"
                [class]="'btn ' + (button.cssClass ?? '')"
                [class.yes]="isNext(button)"
                [attr.aria-busy]="button === busy()"
                (click)="tap(button)"
              >
                {{ button.text }}
              </button>
            }
          </div>
        }
      </x-box>
    }
  `,
  styles: `
    .body {
      gap: var(--s2);
    }
    .msg + .msg {
      padding-top: 0;
    }
    .tick {
      display: flex;
      align-items: center;
      gap: var(--s2);
      min-height: var(--tap);
    }
    .tick input {
      width: 20px;
      height: 20px;
      accent-color: var(--accent);
    }
    .btn {
      white-space: normal;
      line-height: 1.3;
    }
    .yes {
      order: -1; /* at the right */
    }
    .tall {
      flex-direction: column;
    }
  `,
})
export class AlertBox {
  readonly record = input.required<AlertRecord>();
  readonly closed = output<void>();
  protected readonly open = signal(true);
  protected readonly busy = signal<AlertButton | undefined>(undefined);
  protected readonly fault = signal('');
  /** A title alone is the message. */
  protected readonly hasMore = computed(() => {
    const { title, subTitle, message, inputs } = this.record();
    return !!title && !!(subTitle || message || inputs?.length);
  });
  protected readonly isFixed = computed(() => this.record().enableBackdropDismiss === false);
  protected readonly buttons = computed(() =>
    (this.record().buttons ?? []).map((button): AlertButton =>
      typeof button === 'string' ? { text: button } : button,
    ),
  );
  private readonly wayOut = computed(() => {
    const [only, ...others] = this.buttons();
    return others.length ? this.buttons().find(({ text }) => closing.has(text)) : only;
  });
  protected readonly isTold = computed(() => {
    const way = this.wayOut();
    return !!way && (!way.handler || closing.has(way.text));
  });
  private readonly sanitizer = inject(DomSanitizer);
  /** Plain texts are escaped, and tags are our own. */
  protected readonly message = computed(() =>
    this.sanitizer.bypassSecurityTrustHtml(toHtml(this.record().message ?? '')),
  );
  protected readonly ticked = isTicked;

  /** The next step stands out; what only closes the alert doesn't. */
  protected isNext({ text, handler }: AlertButton) {
    return this.buttons().length === 1 || (!!handler && !closing.has(text));
  }
  protected type(field: AlertInput, event: Event) {
    field.value = (event.target as HTMLInputElement).value;
    this.fault.set('');
  }
  protected tick(field: AlertInput, event: Event) {
    if (field.type === 'radio') for (const other of this.record().inputs ?? []) other.checked = false;
    field.checked = (event.target as HTMLInputElement).checked;
    field.handler?.(field);
  }
  private get answer() {
    const inputs = this.record().inputs ?? [];
    const chosen = inputs.filter(({ checked }) => checked).map(({ value }) => value);
    if (inputs.some(({ type }) => type === 'radio')) return chosen[0];
    if (inputs.some(isTicked)) return chosen;
    return Object.fromEntries(inputs.map(({ name, value = '' }, i) => [name ?? i, value]));
  }

  protected async tap(button: AlertButton) {
    if (this.busy() && button.handler) return;
    let answer = button.handler?.(this.answer);
    if (answer instanceof Promise) {
      this.busy.set(button);
      this.fault.set('');
      answer = await answer.catch((error: unknown) => {
        console.error(error);
        this.fault.set(failureText(error, '操作失败，请稍后再试'));
        return false;
      });
      this.busy.set(undefined);
    }
    if (answer !== false) this.close();
  }
  /** Where there is one button, there is nothing to decide: the ✕ does the same. Else it does what "取消" does. */
  protected leave() {
    const way = this.wayOut();
    if (way) void this.tap(way);
    else this.close();
  }
  protected close() {
    if (!this.open()) return;
    this.open.set(false);
    this.closed.emit();
  }
}
