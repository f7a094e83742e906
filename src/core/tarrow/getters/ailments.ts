import { createDictionary, type Dictionary } from '@/core/dictionary';
import type { Injury, Symptom } from '../records';
import type { TarrowState, UserId } from '../state';
import { newestFirst } from '../Timeline';

/** Ignores the user id, because the store only ever has the viewer's own symptoms and injuries. */
export function getSymptoms(state: TarrowState, _userId?: UserId): Symptom[] {
  return newestFirst(state.symptoms, ({ time }) => time);
}

export function getInjuries(state: TarrowState, _userId?: UserId): Injury[] {
  return newestFirst(state.injuries, ({ time }) => time);
}

/** The newest day comes first, and so does the newest record of each day. */
export function getSymptomsAndInjuriesByDay(state: TarrowState, _userId?: UserId): Dictionary<(Symptom | Injury)[]> {
  const byDay = createDictionary<(Symptom | Injury)[]>();
  for (const record of newestFirst([...state.symptoms, ...state.injuries], ({ time }) => time)) {
    if (state.deletedIds.has(record.id)) continue;
    const date = record.time.dayKey();
    byDay[date] ??= [];
    byDay[date].push(record);
  }
  return byDay;
}
