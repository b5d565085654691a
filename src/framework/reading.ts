import { type Failure, failureOf } from '../core/rpc/failure';

/**
 * What a page loads to show it. Of two loads the later one counts, whichever answer comes first; what is shown stays
 * until its answer is there, and a failure has words for the player:
 *
 *     readonly reading = new Reading();
 *     loadRules() {
 *       return this.reading.run(
 *         () => answerOf(api.guild.getRules({})),
 *         ({ rules = [] }) => (this.rules = rules),
 *       );
 *     }
 *
 *     <x-state [loading]="!rules" [failed]="reading.failure" (retry)="loadRules()" />
 */
export class Reading {
  /** Why the last load failed; empty when it didn't. */
  failure: Failure | '' = '';
  private loads = 0;

  /** `otherwise` is said of a failure that has no words of its own. */
  constructor(private readonly otherwise?: string) {}

  /** `show` gets the answer, unless it failed or another load has begun since. */
  async run<Answer>(ask: () => Promise<Answer>, show: (answer: Answer) => void): Promise<void> {
    const load = ++this.loads;
    this.failure = '';
    try {
      const answer = await ask();
      if (load === this.loads) show(answer);
    } catch (error) {
      console.error(error);
      if (load === this.loads) this.failure = failureOf(error, this.otherwise);
    }
  }
}
