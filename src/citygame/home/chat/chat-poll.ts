const SHORTEST_S = 5;
const STEP = 5;
const LAST = 25;

/** Asks every 5 s while the chat is open, ever more rarely while it is closed, and at the 25th time the last. */
export class ChatPoll {
  recordTimes = 0;
  private recordIntervalS = SHORTEST_S;
  private recordTimer?: number;

  constructor(
    private readonly ask: () => unknown,
    private readonly isOpen: () => boolean,
  ) {}

  getUnreadChatRecordInterval(): void {
    this.clearChannelTimer();
    this.recordTimer = window.setInterval(() => this.recordCounter(), this.recordIntervalS * 1000);
  }
  startOften(): void {
    this.recordIntervalS = SHORTEST_S;
    this.getUnreadChatRecordInterval();
  }
  clearChannelTimer(): void {
    clearInterval(this.recordTimer);
  }

  private recordCounter() {
    if (document.hidden) return;
    this.recordTimes = this.isOpen() ? 1 : this.recordTimes + 1;
    this.ask();
    if (this.recordTimes % STEP) return;
    this.clearChannelTimer();
    if (this.recordTimes >= LAST) return;
    this.recordIntervalS = this.recordTimes + STEP;
    this.getUnreadChatRecordInterval();
  }
}
