import { type AskedDays, isAsked } from '@/core/missing';
import type { DayList } from '../DayBucket';
import type { Received } from '../records';
import type { TarrowState } from '../state';

type Records = readonly Received<{ id: string }>[] | undefined;
type Held = Iterable<readonly [id: string, date: string]>;

/** Without a list, or without whole days, an answer says nothing about what it does not hold. */
function hide(state: TarrowState, received: Records, days: AskedDays | undefined, held: Held): void {
  if (!received || !days) return;
  const ids = new Set(received.flatMap((record) => record?.id ?? []));
  if (!days.outdated) for (const id of ids) if (state.missingIds.delete(id)) state.deletedIds.delete(id);
  for (const id of state.missing.from(days, ids, held)) {
    if (state.deletedIds.has(id)) continue;
    state.deletedIds.add(id);
    state.missingIds.add(id);
  }
}

function* heldOf(state: TarrowState, userId: string, kinds: readonly DayList[], asked: AskedDays): Held {
  for (const [date, { lists }] of state.user(userId).days)
    if (isAsked(date, asked)) for (const kind of kinds) for (const { id } of lists[kind]?.all() ?? []) yield [id, date];
}

/** Hides what is filed under these days, but was deleted on another device: their newest list lacks it. */
export const hideMissing = (
  state: TarrowState,
  userId: string,
  kinds: readonly DayList[],
  received: Records,
  days: AskedDays | undefined,
): void => hide(state, received, days, days ? heldOf(state, userId, kinds, days) : []);

/** The same for what no day holds. */
export const hideMissingAilments = (
  state: TarrowState,
  kind: 'symptoms' | 'injuries',
  received: Records,
  days: AskedDays | undefined,
): void => {
  const held = state[kind].map(({ id, time }) => [id, time.dayKey()] as const);
  hide(state, received, days, held);
};
