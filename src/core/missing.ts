/** Day keys. The answer has all records of the days between them, and perhaps not all of these two: clocks differ. */
export interface AskedDays {
  from: string;
  to: string;
  /** The answer was kept, or a write has overtaken it: what it lacks may be there, and what it holds be gone. */
  outdated?: boolean;
}

/** Finds what an answer about whole days no longer holds: another device has deleted it. */
export class Missing {
  /** The ids that each question brought last. */
  private readonly brought = new Map<string, ReadonlySet<string>>();
  /** All that any of them has brought. What was only just written may come into the answers a moment later. */
  private readonly known = new Set<string>();

  /**
   * `question` names what was asked for, and `held` is what is filed. Of the first and the last day only what the same
   * question has brought before can be missing.
   */
  from(
    question: string,
    { from, to, outdated }: AskedDays,
    ids: ReadonlySet<string>,
    held: Iterable<readonly [id: string, date: string]>,
  ): string[] {
    const key = `${question} ${from} ${to}`;
    const candidates = new Set(this.brought.get(key));
    this.brought.set(key, outdated ? new Set([...candidates, ...ids]) : ids);
    for (const [id, date] of held) if (date > from && date < to && this.known.has(id)) candidates.add(id);
    for (const id of ids) this.known.add(id);
    return outdated ? [] : [...candidates].filter((id) => !ids.has(id));
  }
}
