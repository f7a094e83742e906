import { ApiClient, type Outcome, path, rejectUnlessDeleted } from '@/core/api';
import { nameInDeleteUrl } from '../sportKinds';
import { TarrowActions } from '../TarrowActions';
import { write } from './requests';

/** `kind` is the back end's name for what is deleted. */
const requestDelete = (userId: string, id: string, kind: string): Promise<object> =>
  rejectUnlessDeleted(ApiClient.deleteJson(path`data/user/${userId}/delete/${id}/${kind}/`));

/** Deletes a record that the store has already hidden. If the back end does not delete it, the store shows it again. */
const deleteHidden = (userId: string, id: string, kind: string, afterwards?: () => void): Promise<Outcome> =>
  write(async () => {
    try {
      await requestDelete(userId, id, kind);
    } catch (error) {
      TarrowActions.receiveDeleteFailed(id);
      throw error;
    }
    afterwards?.();
  });

/** `name` is "run", "bike", "gym" or "workout". */
export function deleteSport(userId: string, id: string, name: string, callback?: () => void): Promise<Outcome> {
  const type = nameInDeleteUrl(name);
  TarrowActions.receiveSportDelete({ user: userId, id, type });
  return deleteHidden(userId, id, type, callback);
}

export function deleteWeight(userId: string, id: string, pounds?: number): Promise<Outcome> {
  TarrowActions.receiveWeightDelete({ user: userId, id, pounds });
  return deleteHidden(userId, id, 'weight');
}

export function deleteBodyfat(userId: string, id: string): Promise<Outcome> {
  TarrowActions.receiveWeightDelete({ user: userId, id });
  return deleteHidden(userId, id, 'bodyfat');
}

export function deleteMeditation(userId: string, id: string): Promise<Outcome> {
  TarrowActions.receiveMeditationDelete({ user: userId, id });
  return deleteHidden(userId, id, 'mindfulsession');
}

export function deleteFood(userId: string, id: string): Promise<Outcome> {
  TarrowActions.receiveFoodDelete(id);
  return deleteHidden(userId, id, 'food-item');
}

/** Unlike other records, injuries and symptoms are hidden only after the back end has deleted them. */
export const deleteInjury = (userId: string, id: string): Promise<Outcome> =>
  write(async () => {
    await requestDelete(userId, id, 'injury');
    TarrowActions.receiveInjuryDelete(id);
  });

export const deleteSymptom = (userId: string, id: string): Promise<Outcome> =>
  write(async () => {
    await requestDelete(userId, id, 'symptom');
    TarrowActions.receiveSymptomDelete(id);
  });
