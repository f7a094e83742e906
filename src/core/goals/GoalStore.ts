import { Flux, Store } from '@/core/flux';
import { oldestFirst } from '@/core/tarrow/Timeline';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { DateTime, fromUnix, now } from '@/core/time';
import { dailyTodos } from './dailyTodos';
import { GoalActions } from './GoalActions';
import type { DailyTodos, Goal } from './records';

/**
 * Minutes. Callers pass the midnight at which a day begins. The goals of a day are looked up this much later, because a
 * goal that begins at the same midnight would otherwise be missed.
 */
const INTO_THE_DAY = 5;
const UNKNOWN = fromUnix(0);

const inOrderOfCreation = (goals: readonly Goal[]): Goal[] =>
  oldestFirst(goals, ({ createdTime }) => createdTime ?? UNKNOWN);

const WEEK = 7 * 86_400_000;
const weekOf = (time: DateTime): number => Math.floor(time.valueOf() / WEEK);

/** Lists each goal under every week that it overlaps, so that finding the goals of a day stays fast with years of goals. */
function byWeek(goals: readonly Goal[]): Map<number, Goal[]> {
  const weeks = new Map<number, Goal[]>();
  for (const goal of goals) {
    if (!goal.startTime || !goal.endTime) continue;
    for (let week = weekOf(goal.startTime); week <= weekOf(goal.endTime); week++) {
      const running = weeks.get(week) ?? [];
      running.push(goal);
      weeks.set(week, running);
    }
  }
  return weeks;
}

/**
 * Returns a copy of the goal whose week lasts from Monday to Sunday in the device's time zone. The received times are the
 * start and end of the week in the time zone of the user who set the goal. After a flight or a clock change, they may be in
 * the middle of a day here. The time halfway between them is always within the right week.
 */
export function toDeviceTimeZone(goal: Goal): Goal {
  const { startTime, endTime } = goal;
  if (!startTime || !endTime) return goal;
  const monday = DateTime.at((startTime.valueOf() + endTime.valueOf()) / 2).startOf('isoWeek');
  return { ...goal, startTime: monday, endTime: monday.add(7, 'days') };
}

/** The goals of the signed-in user. */
class GoalStoreModel extends Store<typeof GoalActions> {
  private goals: readonly Goal[] = [];
  /** Created on the first read after a change. */
  private weeks: Map<number, Goal[]> | undefined = undefined;
  private fetched = false;
  private updated: DateTime | undefined = undefined;

  constructor() {
    super();
    this.bindActions(GoalActions);
  }
  private setGoals(goals: readonly Goal[]): void {
    this.goals = goals;
    this.weeks = undefined;
  }
  onReceiveUserLogout() {
    this.setGoals([]);
    this.fetched = false;
    this.updated = undefined;
  }

  onReceiveGoals({ userId, goals }: { userId: string; goals: Goal[] }) {
    this.fetched = true;
    if (!userId || !Array.isArray(goals)) return;
    const received = new Set(goals.map(({ id }) => id));
    this.setGoals([...goals.map(toDeviceTimeZone), ...this.goals.filter(({ id }) => !id || !received.has(id))]);
    this.updated = now();
  }
  onReceiveGoal({ userId, goal }: { userId: string; goal: Goal }) {
    this.fetched = true;
    if (userId && goal?.id) this.setGoals([...this.goals.filter(({ id }) => id !== goal.id), toDeviceTimeZone(goal)]);
  }
  onReceiveGoalDelete(goalId: string) {
    this.onReceiveRemoteDeletions([goalId]);
  }
  onReceiveRemoteDeletions(ids: readonly string[]) {
    this.setGoals(this.goals.filter(({ id = '' }) => !ids.includes(id)));
  }
  onReceiveGoalsFetched() {
    this.fetched = true;
  }

  /** Goals that have not ended yet, in order of creation. */
  getActiveGoals(): Goal[] {
    const present = now();
    return inOrderOfCreation(this.goals.filter(({ endTime }) => endTime?.isAfter(present)));
  }
  getGoalsOnDate(dateTime?: DateTime | null): Goal[] {
    if (!dateTime) return [];
    const time = dateTime.add(INTO_THE_DAY, 'minutes');
    this.weeks ??= byWeek(this.goals);
    const near = this.weeks.get(weekOf(time)) ?? [];
    return inOrderOfCreation(
      near.filter(({ startTime, endTime }) => startTime?.isBefore(time) && endTime?.isAfter(time)),
    );
  }
  /** For a week or a longer range, returns the goals of its middle day. */
  getGoalsForDays(_userId: string | undefined, days: readonly DayRangeEntry[]): Goal[] {
    return this.getGoalsOnDate(days[Math.floor(days.length / 2)]?.moment);
  }
  getDailyTodos(viewer: UserWithUnits, dateTime?: DateTime): DailyTodos {
    return dailyTodos(dateTime ? this.getGoalsOnDate(dateTime) : this.getActiveGoals(), viewer, dateTime);
  }
  getGoalsFetched(): boolean {
    return this.fetched;
  }
  /** When the last response arrived, in Unix seconds, or an empty string. */
  getGoalsUpdated(): string {
    return this.updated ? String(this.updated.unix()) : '';
  }
  getGoalById(id: string): Goal {
    return this.goals.findLast((goal) => goal.id === id) ?? {};
  }
}

export const GoalStore = Flux.createStore(GoalStoreModel, 'GoalStore');
