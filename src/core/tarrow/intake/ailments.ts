import type { Injury, ReceivedRecord, Symptom } from '../records';
import type { TarrowState } from '../state';
import { hasIdAndTime } from './newRecords';

/** Symptoms and injuries are not stored by user, because the app only ever fetches the viewer's own. */
export function storeSymptoms(state: TarrowState, symptoms: readonly ReceivedRecord<Symptom>[] | undefined): void {
  for (const symptom of symptoms ?? [])
    if (hasIdAndTime<Symptom>(symptom, ({ time }) => time) && state.isNew('symptoms', symptom.id))
      state.symptoms.push(symptom);
}

export function storeInjuries(state: TarrowState, injuries: readonly ReceivedRecord<Injury>[] | undefined): void {
  for (const injury of injuries ?? [])
    if (hasIdAndTime<Injury>(injury, ({ time }) => time) && state.isNew('injuries', injury.id))
      state.injuries.push(injury);
}
