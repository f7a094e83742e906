import { Flux, Store } from '@/core/flux';
import { oldestFirst } from '@/core/tarrow/Timeline';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { Person } from '@/core/text/units';
import { DateTime, fromUnix, now } from '@/core/time';
import { dailyTodos } from './dailyTodos';
import { GoalActions } from './GoalActions';
import type { DailyTodos, Goal } from './records';

/** A day asked for by its midnight takes in the goals that begin there. */
const INTO_THE_DAY = 5;
const UNKNOWN = fromUnix(0);

const inOrderOfCreation = (goals: readonly Goal[]): Goal[] =>
  oldestFirst(goals, ({ createdTime }) => createdTime ?? UNKNOWN);

const WEEK = 7 * 86_400_000;
const weekOf = (time: DateTime): number => Math.floor(time.valueOf() / WEEK);

/** By every week that they touch: a day's goals are found as fast among years of them. */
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
 * A goal arrives with the instants at which its week begins and ends for whoever set it, and may be read in another zone
 * or after the clocks have changed. It is Monday to Sunday there too: the middle of the span tells which week is meant.
 */
export function inDeviceZone(goal: Goal): Goal {
  const { startTime, endTime } = goal;
  if (!startTime || !endTime) return goal;
  const monday = DateTime.at((startTime.valueOf() + endTime.valueOf()) / 2).startOf('isoWeek');
  return { ...goal, startTime: monday, endTime: monday.add(7, 'days') };
}

/** The goals of the person who is signed in. */
class GoalStoreModel extends Store<typeof GoalActions> {
  private goals: readonly Goal[] = [];
  /** Made when first asked for after a change. */
  private weeks: Map<number, Goal[]> | undefined = undefined;
  private fetched = false;
  private updated: DateTime | undefined = undefined;

  constructor() {
    super();
    this.bindActions(GoalActions);
  }
  private hold(goals: readonly Goal[]): void {
    this.goals = goals;
    this.weeks = undefined;
  }
  onReceiveUserLogout() {
    this.hold([]);
    this.fetched = false;
    this.updated = undefined;
  }

  onReceiveGoals({ userId, goals }: { userId: string; goals: Goal[] }) {
    this.fetched = true;
    if (!userId || !Array.isArray(goals)) return;
    const received = new Set(goals.map(({ id }) => id));
    this.hold([...goals.map(inDeviceZone), ...this.goals.filter(({ id }) => !id || !received.has(id))]);
    this.updated = now();
  }
  onReceiveGoal({ userId, goal }: { userId: string; goal: Goal }) {
    this.fetched = true;
    if (userId && goal?.id) this.hold([...this.goals.filter(({ id }) => id !== goal.id), inDeviceZone(goal)]);
  }
  onReceiveGoalDelete(goalId: string) {
    this.onReceiveRemoteDeletions([goalId]);
  }
  onReceiveRemoteDeletions(ids: readonly string[]) {
    this.hold(this.goals.filter(({ id = '' }) => !ids.includes(id)));
  }
  onReceiveGoalsFetched() {
    this.fetched = true;
  }

  /** Those whose end is still ahead, in order of creation. */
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
  /** The goals of a week, or of a longer time, are those of its middle. */
  getGoalsForDays(_userId: string | undefined, days: readonly DayRangeEntry[]): Goal[] {
    return this.getGoalsOnDate(days[Math.floor(days.length / 2)]?.moment);
  }
  getDailyTodos(viewer: Person, dateTime?: DateTime): DailyTodos {
    return dailyTodos(dateTime ? this.getGoalsOnDate(dateTime) : this.getActiveGoals(), viewer, dateTime);
  }
  getGoalsFetched(): boolean {
    return this.fetched;
  }
  /** Unix seconds of the last answer, or an empty text. */
  getGoalsUpdated(): string {
    return this.updated ? String(this.updated.unix()) : '';
  }
  getGoalById(id: string): Goal {
    return this.goals.findLast((goal) => goal.id === id) ?? {};
  }
}

export const GoalStore = Flux.createStore(GoalStoreModel, 'GoalStore');
