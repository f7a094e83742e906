import { createDictionary, type Dictionary } from '@/core/dictionary';
import { newestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import { activitiesOverlap, CompanyHelpers } from './CompanyHelpers';
import type { CompanyWorkout, MemberWorkouts, WorkoutsMvp } from './records';

/** The workouts of a company's members. A workout that several devices recorded is contained only once. */
export class CompanyWorkouts {
  private readonly kept: CompanyWorkout[] = [];
  /** By member and day, so that a new workout is compared only with those of the same day. */
  private readonly keptOfDay: Dictionary<CompanyWorkout[]> = createDictionary();
  private readonly handled = new Set<string>();
  mvp: WorkoutsMvp = { workouts: [], userId: undefined };

  add({ userId, workouts: received }: MemberWorkouts): void {
    const workouts = received ?? [];
    for (const workout of workouts) {
      if (!workout.id || this.handled.has(workout.id)) continue;
      this.handled.add(workout.id);
      this.keepUnlessCovered(workout);
    }
    const distinct = CompanyHelpers.dedupeActivities(workouts);
    if (distinct.length > this.mvp.workouts.length) this.mvp = { workouts: distinct, userId };
  }
  private keepUnlessCovered(workout: CompanyWorkout): void {
    const day = `${workout.userId} ${workout.startTime?.dayKey()}`;
    const others = this.keptOfDay[day] ?? [];
    this.keptOfDay[day] = others;
    if (others.some((other) => activitiesOverlap(workout, other))) {
      workout.duplicate = true;
      return;
    }
    others.push(workout);
    this.kept.push(workout);
  }

  latestFirst(): CompanyWorkout[] {
    return newestFirst(this.kept, ({ endTime, startTime }) => endTime ?? startTime ?? fromUnix(0));
  }
}
