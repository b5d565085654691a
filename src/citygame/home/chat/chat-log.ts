import {
  Component,
  ElementRef,
  OnDestroy,
  afterNextRender,
  afterRenderEffect,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { FoldedPipe } from '../../../framework/pipes/folded.pipe';
import { Icon } from '../../../theme/icon';
import type { ChatRecord, ChatTab } from './chat-tab';

/** What counts as a pull for older records. */
const PULL_PX = 90;
/** What is hidden below and not worth a word. */
const NEARLY_BOTTOM_PX = 60;
/** So many records are drawn: a day's talk would take a phone seconds. */
const DRAWN = 100;
/** With each pull so many more: he who pulls finds the words before these right below. */
const MORE = 10;

/** The records of a channel. They begin at the newest, and who is there follows later ones; nobody else is moved. */
@Component({
  selector: 'chat-log',
  imports: [FoldedPipe, Icon],
  templateUrl: './chat-log.html',
  styleUrl: './chat-log.css',
})
export class ChatLog implements OnDestroy {
  readonly tab = input.required<ChatTab>();
  /** The tab's records: each change gives a new list. */
  readonly records = input.required<ChatRecord[]>();
  /** Whether the server could tell what is new. */
  readonly news = input.required<'waiting' | 'failed' | 'known'>();
  /** The keyboard is open: a touch isn't a pull. */
  readonly recordToUp = input(false);
  readonly showStrange = output<number>();
  readonly pull = output<void>();
  readonly retry = output<void>();
  readonly notToBottom = signal(false);
  /** How many of the oldest records aren't drawn. Nothing goes from where the player reads. */
  protected readonly undrawn = linkedSignal<{ tab: ChatTab; records: ChatRecord[] }, number>({
    source: () => ({ tab: this.tab(), records: this.records() }),
    computation: ({ tab, records }, before) =>
      before?.source.tab === tab && untracked(this.notToBottom) ? before.value : Math.max(0, records.length - DRAWN),
  });
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');
  private start?: Touch;
  /** Whose records were shown last, and up to which one. */
  private drawn?: ChatTab;
  private newest?: ChatRecord;
  /** When the keyboard takes room, the newest record stays in sight. */
  private readonly size = new ResizeObserver(() => {
    const { clientHeight } = this.list().nativeElement;
    if (!clientHeight) return; // behind another page
    this.height = clientHeight;
    if (!this.notToBottom()) this.recordScorllTo('instant');
    this.chartIsBottom();
  });
  private height = 0;

  constructor() {
    afterNextRender(() => this.size.observe(this.list().nativeElement));
    afterRenderEffect(() => {
      const newest = this.records().at(-1);
      const tab = newest && this.tab();
      untracked(() => {
        const follows = newest !== this.newest && (newest?.mine || !this.notToBottom());
        if (tab !== this.drawn || follows) this.recordScorllTo('instant');
        this.drawn = tab;
        this.newest = newest;
        this.chartIsBottom();
      });
    });
  }
  ngOnDestroy() {
    this.size.disconnect();
  }

  recordTouch({ touches }: TouchEvent) {
    this.start = touches[0];
  }
  recordEnd({ changedTouches: [end] }: TouchEvent) {
    if (!this.start || this.recordToUp() || this.list().nativeElement.scrollTop > 0) return;
    const way = Math.hypot(end.clientX - this.start.clientX, end.clientY - this.start.clientY);
    if (way < PULL_PX) return;
    if (this.undrawn()) this.undrawn.update(count => Math.max(0, count - MORE));
    else this.pull.emit();
  }

  chartIsBottom() {
    const { scrollHeight, clientHeight, scrollTop } = this.list().nativeElement;
    if (clientHeight !== this.height) return; // the keyboard has moved the end, not the player: `size` hears of it next
    this.notToBottom.set(scrollHeight - clientHeight - scrollTop > NEARLY_BOTTOM_PX);
  }
  recordScorllTo(behavior: ScrollBehavior = 'smooth') {
    const { nativeElement: list } = this.list();
    list.scrollTo({ top: list.scrollHeight, behavior });
  }
}
