/*
 * Derives everything the Labs screen shows from `UserStore`: the running experiment, the past ones
 * by habit, the habit slots and the habits that may fill them. It only reads, so it has to be
 * called again after the store changes.
 */
import type { Experiment, Habit } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { runningExperiment } from './experiments';

/**
 * Each number names an attribute of the viewer, from `habit1` to `habit3`.
 */
const SLOTS = [1, 2, 3];

/** The past experiments of one habit. */
export interface ExperimentHistoryGroup {
  habitId?: string;
  habit?: Habit;
  /** The earliest first. */
  history: Experiment[];
}

/**
 * A `Map` keeps the order of insertion, so the groups stand in the order in which their habits
 * first occur. Experiments without a `habitId` share one group.
 */
function groupByHabit(experiments: readonly Experiment[]): ExperimentHistoryGroup[] {
  const groups = new Map<string | undefined, ExperimentHistoryGroup>();
  for (const experiment of experiments) {
    const { habitId, habit } = experiment;
    const group = groups.get(habitId) ?? { habitId, habit, history: [] };
    group.history.push(experiment);
    groups.set(habitId, group);
  }
  return [...groups.values()];
}

export function buildLabsState() {
  const viewer = UserStore.getViewer();
  const attributes = UserStore.getAttributesForUser(viewer?.id);
  const experiments = UserStore.getExperiments(viewer?.id);
  const currentExperiment = runningExperiment(experiments);
  // Compares by identity, so `runningExperiment` has to return an element of this very list.
  const experimentHistory = groupByHabit(experiments.filter((experiment) => experiment !== currentExperiment));
  const slots = SLOTS.map((number) => {
    const { title, value } = attributes[`habit${number}`] ?? {};
    return { number, title, habitId: value };
  });
  const installable = experimentHistory.flatMap(({ habit, history }) => {
    // Two successes are required, but `tests` counts failures too: three tests with two successes
    // show 3.
    if (!habit?.id || history.filter(({ success }) => success).length < 2) return [];
    const { id, title, icon } = habit;
    return {
      id,
      title: title ?? '',
      icon,
      tests: history.length,
      installed: slots.some(({ habitId }) => habitId === id),
    };
  });
  return {
    viewer,
    benefits: UserStore.getBenefits().filter(({ id, slug }) => id && slug && slug !== 'increase_energy'),
    currentExperiment,
    experimentHistory,
    experimentsCreated: experiments.length,
    slots,
    /** Whether the stored slots are loaded. Until then a slot that looks free may be taken. */
    slotsKnown: UserStore.hasAttributesOf(viewer?.id),
    installable,
  };
}

export type LabsState = ReturnType<typeof buildLabsState>;
