import type { VisitsListState } from '@/core/places/summaries';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { DemoData } from './DemoData';
import { fetchDemoViewer, RESPONSE_DELAY } from './viewer';

/** Dispatches all demo data, which are those of four days, whatever range is requested. */
function deliverRange(userId: string, range: string[]): void {
  const { activity, heartrates, stepCount, runs, bikes, workouts, ...others } = DemoData.tarrow;
  const { runningWorkouts: _runs, bikingWorkouts: _rides, ...series } = others;
  TarrowActions.receiveTarrowData({
    ...series,
    userId,
    computerActivityRange: activity,
    heartratesRange: heartrates,
    steps: stepCount,
  });
  TarrowActions.receiveTarrowSports({
    userId,
    sports: [
      { sport: runs, type: 'runs' },
      { sport: bikes, type: 'bikes' },
      { sport: workouts, type: 'workouts' },
    ],
  });
  TarrowActions.receiveConfirmationRange({ userId, range });
}

/** Takes the place of the back end in the demo. Imports all demo data, so screens must load it through `useDemoData`. */
export const DemoApi = {
  getProState: () => DemoData.pro,
  getVisitsListState: (): VisitsListState => DemoData.places,
  User: { fetchViewer: fetchDemoViewer },
  Tarrow: {
    fetchTarrowDateRangeData(userId: string, from: string, to: string): void {
      setTimeout(() => deliverRange(userId, [from, to]), RESPONSE_DELAY);
    },
  },
};
