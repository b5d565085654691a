const hourMS = 3_600_000;
/** Counts days. They begin at midnight in the cities, eight hours before UTC. */
export const dayOf = (timeMS: number) => Math.floor((timeMS + 8 * hourMS) / (24 * hourMS));
export const halfAYearMS = 182 * 24 * hourMS;
export const startOfDay = (day: number) => day * 24 * hourMS - 8 * hourMS;

/**
 * Now, or as long after WORLD_BEGINS ("2026-12-31T23:50+08:00") as this has been counting, even if the machine's clock is
 * set right meanwhile: tests see the same past on any day, and no jump.
 */
function deviceClock(): () => number {
  const begin = process.env['WORLD_BEGINS'];
  if (!begin) return Date.now;
  const offset = Date.parse(begin) - performance.now();
  return () => Math.floor(offset + performance.now());
}

/** The server's time. What the world does by itself waits here for its moment; a walk can let hours pass at once. */
export class Clock {
  private readonly device = deviceClock();
  private ahead = 0;
  private past?: number;
  private readonly waiting: { at: number; run: () => void }[] = [];

  get nowMS() {
    return this.past ?? this.device() + this.ahead;
  }
  get nowS() {
    return Math.floor(this.nowMS / 1000);
  }

  pass(ms: number) {
    this.ahead += ms;
    this.catchUp();
  }
  /** Does something as if it were that moment. */
  at<T>(timeMS: number, run: () => T): T {
    const before = this.past;
    this.past = timeMS;
    try {
      return run();
    } finally {
      this.past = before;
    }
  }
  after(ms: number, run: () => void) {
    this.waiting.push({ at: this.nowMS + ms, run });
  }
  /** At midnight in the cities, from the next one on. */
  everyNight(run: () => void) {
    this.after(startOfDay(dayOf(this.nowMS) + 1) - this.nowMS, () => {
      this.everyNight(run);
      run();
    });
  }
  /** Does what has come due, each at its own time. Runs before every call: an idle sandbox does nothing. */
  catchUp() {
    const now = this.nowMS;
    for (;;) {
      const next = this.waiting.reduce((first, item) => (item.at < first.at ? item : first), { at: now + 1, run() {} });
      if (next.at > now) return;
      this.waiting.splice(this.waiting.indexOf(next), 1);
      this.at(next.at, next.run);
    }
  }
}
