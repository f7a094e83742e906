/*
 * Turns presses in a day's report into navigation, a call of the parent's `handleDayPress`, or the
 * saving of a predicted night. The handlers are built once and ask `getReport` for the current
 * report at the moment of the press. Those wrapped in `real` end in an alert when the report is a
 * demo; the others run there as well.
 */
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import type { Sport } from '@/core/tarrow/records';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import type { Navigation } from '@/shared/navigation';
import { createNightSaver } from '@/shared/sleep';
import { isOnFoodTab, LAYOUT_BY_SECTION, workoutDetailsParams } from '../handlers/navigation';
import type { WorkoutKind } from '../helix';
import type { DayReportProps } from './types';
import type { ReportData } from './useReportData';

interface DisplayedReport extends DayReportProps {
  data: ReportData;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Returns the latest report. Handlers are created only once, so they need this function to see later props. */
export type GetReportWithData = () => DisplayedReport;

/**
 * For this many milliseconds after a save, pressing "Save" does nothing. The saved night takes some seconds to appear, and
 * could otherwise be saved twice.
 */
const PAUSE = 10_000;

const FROM_HERE = { from: 'daycards' };

/**
 * Returns the subsection that goes with a pressed section, or an empty string for a section
 * without one. On iOS, places get their own layout when the first visit is from "moves" and its
 * name is a single space.
 */
function layoutOf(section: string, { data }: DisplayedReport): string {
  const last = data.visits?.[0];
  const unidentified = last?.service === 'moves' && last.name === ' ';
  if (section === 'places' && isIos && unidentified) return 'map_unidentified';
  return LAYOUT_BY_SECTION.get(section) ?? '';
}

/** The handlers for all designs of the day; each design uses those it needs. */
export function createReportHandlers(getReport: GetReportWithData) {
  // One saver serves all calls of `handleSleepSave`, so the pause after a save holds across
  // re-renders.
  const saver = createNightSaver(PAUSE);

  /** The demo's days are fixed data. Handlers that would write or fetch something show an alert instead. */
  const real =
    <Args extends unknown[]>(run: (report: DisplayedReport, ...args: Args) => void) =>
    (...args: Args): void => {
      // Read once per press and passed on, so a handler works with one consistent report from
      // start to end.
      const report = getReport();
      if (report.demo) alert('Feature not enabled for this demo');
      else run(report, ...args);
    };
  const handleSleepEdit = (sleep: SleepItem | SleepPrediction) =>
    getReport().navigation.navigate('EditSleep', { sleep });

  return {
    handleDayPress: real((report, section: string) => {
      const { date, title, handleDayPress, navigation } = report;
      // Food sections open the day's food tab directly and never reach the parent's
      // `handleDayPress`.
      if (isOnFoodTab(section)) return navigation.navigate('Day', { date, title: 'day', tab: 'food', ...FROM_HERE });
      // A section with a layout is reported as "overview" plus that layout: pressing the steps
      // gives "overview" and "steps1". Any other section is passed under its own name.
      const known = LAYOUT_BY_SECTION.has(section);
      handleDayPress(known ? 'overview' : section, date, title, 'simplecards', layoutOf(section, report));
    }),
    handleGoalCreatePress: real(({ navigation }) =>
      navigation.navigate('CreateGoal', { from: 'reports', stage: 'type' }),
    ),
    handleGoalPress: real(({ navigation }, goalId: string) => navigation.navigate('Goal', { goalId, from: 'helix' })),
    handleMealPress: real(({ navigation, date, title, viewer }, meal: string | undefined) => {
      // The meal screen needs the user's id, so without one the press does nothing. A press that
      // names no meal opens lunch.
      if (!viewer.id) return;
      navigation.navigate('Meal', { date, dateString: date.dayKey(), title, meal: meal ?? 'lunch', userId: viewer.id });
    }),
    handleWorkoutPress: real(({ navigation, date }, item: Sport, sportType: WorkoutKind) =>
      navigation.navigate('Details', workoutDetailsParams(item, sportType, date)),
    ),
    handleWeightPress: real(({ navigation }) => navigation.navigate('ItemAdd', { from: 'helix', type: 'weight' })),
    handleAddPress: real(({ navigation }) => navigation.navigate('Add', FROM_HERE)),
    handleMapPress: real(({ navigation, data: { places = [], travels = [] } }) =>
      navigation.navigate('Map', { places, travels }),
    ),
    handleSetupPress: () => getReport().navigation.navigate('Setup', FROM_HERE),
    handleTourPress: () => getReport().navigation.navigate('Tour', FROM_HERE),
    handleMoodPress: () => getReport().navigation.navigate('MoodAdd', { from: 'reports' }),
    handleSleepEdit,
    handlePredictedSleepEdit() {
      const { sleepAi } = getReport().data;
      // A prediction that is missing or has a duration of 0 opens no editor.
      if (sleepAi?.duration) handleSleepEdit(sleepAi);
    },
    handleSleepSave() {
      const { data, viewer } = getReport();
      // Saves a prediction only if it has a duration, the stored night is marked as missing, and
      // the pause of the last save is over. A night that was really recorded is thus not
      // overwritten from here.
      if (data.sleepAi?.duration && data.sleep?.missing && !saver.isPaused()) saver.save(viewer, data.sleepAi);
    },
  };
}

export type ReportHandlers = ReturnType<typeof createReportHandlers>;
