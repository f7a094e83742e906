import type { AskedDays } from '@/core/missing';
import type { Injury, Received, Symptom } from '../records';
import type { TarrowState } from '../state';
import { hideMissingAilments } from './missing';
import { canBeFiled } from './once';

/** Both lists are of everybody: only the viewer's own are ever asked for. */
export function fileSymptoms(
  state: TarrowState,
  symptoms: readonly Received<Symptom>[] | undefined,
  days?: AskedDays,
): void {
  for (const symptom of symptoms ?? [])
    if (canBeFiled<Symptom>(symptom, ({ time }) => time) && state.isNew('symptoms', symptom.id))
      state.symptoms.push(symptom);
  hideMissingAilments(state, 'symptoms', symptoms, days);
}

export function fileInjuries(
  state: TarrowState,
  injuries: readonly Received<Injury>[] | undefined,
  days?: AskedDays,
): void {
  for (const injury of injuries ?? [])
    if (canBeFiled<Injury>(injury, ({ time }) => time) && state.isNew('injuries', injury.id))
      state.injuries.push(injury);
  hideMissingAilments(state, 'injuries', injuries, days);
}
