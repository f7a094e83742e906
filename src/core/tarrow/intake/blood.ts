import type { BloodLevel, ReceivedRecord } from '../records';
import type { TarrowState } from '../state';

/** Stores blood levels by type instead of by day, because screens show the history of one type. */
export function storeBloodLevels(
  state: TarrowState,
  userId: string,
  levels: readonly ReceivedRecord<BloodLevel>[] | undefined,
): void {
  const { bloodLevels } = state.user(userId);
  for (const level of levels ?? []) {
    if (!level?.id || !level.levelType || !level.value || !state.isNew('bloodLevels', level.id)) continue;
    const sameType = bloodLevels.get(level.levelType) ?? [];
    bloodLevels.set(level.levelType, [...sameType, level as BloodLevel]);
  }
}
