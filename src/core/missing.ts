let moments = 0;

/** Tells what came before what. A clock would not do: it may be set back. */
export const nextMoment = (): number => ++moments;

/** Day keys. The answer has all records of the days between them, and perhaps not all of these two: clocks differ. */
export interface AskedDays {
  from: string;
  to: string;
  /** The moment before the question was sent. */
  asked?: number;
  /** The answer was kept, or a write has overtaken it: what it lacks may be there, and what it holds be gone. */
  outdated?: boolean;
}

/** What is filed under other days than these can't be missing. Most answers are about few of many days. */
export const isAsked = (date: string, { from, to }: AskedDays): boolean => date >= from && date <= to;

/** Finds what an answer about whole days no longer holds: another device has deleted it. */
export class Missing {
  /** By record, the answer that brought it last. What was only just written may come into the answers a moment later. */
  private readonly brought = new Map<string, { from: string; to: string; came: number; clock: number }>();

  /**
   * `ids` are those of the answer, and `held` is what is filed of the kinds that were asked for. A journey or summer
   * time may have moved a record from the first or the last day to one that was not asked for. There it is only
   * missing if the clock is still the same, and no answer about other days has brought it since.
   */
  from(
    { from, to, asked = moments, outdated }: AskedDays,
    ids: ReadonlySet<string>,
    held: Iterable<readonly [id: string, date: string]>,
  ): string[] {
    const missing = new Set<string>();
    const clock = new Date().getTimezoneOffset();
    if (!outdated)
      for (const [id, date] of held) {
        const last = this.brought.get(id);
        // A slow answer knows nothing of what was written after it.
        if (!last || last.came > asked || ids.has(id)) continue;
        const stood = last.clock === clock && last.from >= from && last.to <= to;
        if (stood || (date > from && date < to)) missing.add(id);
      }
    const answer = { from, to, came: nextMoment(), clock };
    for (const id of ids) this.brought.set(id, answer);
    return [...missing];
  }
}
