import type { TarrowState } from '../state';

/** Removes records of any kind. They may be stored again later, because some have only moved to another day. */
export function removeDeleted(state: TarrowState, ids: ReadonlySet<string>): void {
  const stays = ({ id }: { id: string }): boolean => !ids.has(id);
  for (const user of state.users.values()) {
    for (const { lists } of user.days.values()) for (const list of Object.values(lists)) list.keep(stays);
    user.weights.keep(stays);
    for (const [type, levels] of user.bloodLevels) user.bloodLevels.set(type, levels.filter(stays));
    for (const records of [user.foodDays, ...Object.values(user.sports)]) for (const id of ids) records.delete(id);
  }
  state.symptoms = state.symptoms.filter(stays);
  state.injuries = state.injuries.filter(stays);
  state.forgetAll(ids);
}
