import { useRef } from 'react';
import type { AnyStore } from '@/core/flux';
import { InsightStore } from '@/core/insights/InsightStore';
import type {
  HealthScoreAnalysis,
  HealthScoreDelta,
  HealthScoreGrades,
  HealthScoreRecord,
} from '@/core/insights/records';
import { MoodStore } from '@/core/mood/MoodStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { type DemoDataModule, useDemoData } from '@/shared/hooks/useDemoData';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { computeTrackingSignal, type TrackingSignal } from './signal';

export interface ScoreTabState {
  scoreEnabled: boolean;
  /** Whether a response has arrived, with or without a score. */
  scoreFetched: boolean;
  score?: HealthScoreRecord;
  scoreAnalysis?: HealthScoreAnalysis;
  scoreDelta?: HealthScoreDelta;
  grades?: HealthScoreGrades;
  /** Whether the user has chosen strict grades. */
  tl: boolean;
  /** The total of the longevity quiz; 0 until it has been taken. */
  longevityScore: number;
  foodOff: boolean;
}

function buildDemoState(sets: DemoDataModule | undefined): ScoreTabState {
  const canned = sets?.DemoApi.getProState() ?? { scoreEnabled: true, scoreFetched: false };
  return { ...canned, tl: false, longevityScore: 0, foodOff: false };
}

function buildScoreState(): ScoreTabState {
  const viewer = UserStore.getViewer();
  const id = viewer?.id ?? '';
  const attributes = UserStore.getAttributesForUser(id);
  return {
    scoreEnabled: UserHelpers.hasHealthscore(viewer),
    scoreFetched: InsightStore.getScoreFetched(id),
    score: InsightStore.getHealthScore(id),
    scoreAnalysis: InsightStore.getHealthScoreAnalysis(id),
    scoreDelta: InsightStore.getHealthScoreDelta(id),
    grades: InsightStore.getGrades(id),
    tl: UserHelpers.hasStrictGrades(attributes),
    longevityScore: Number.parseInt(attributes.longevity_quiz?.value ?? '', 10) || 0,
    foodOff: attributes.food_tracking_strategy?.value === 'off',
  };
}

const NONE: AnyStore[] = [];
const SCORE_STORES = [InsightStore, UserStore];
const SIGNAL_STORES = [TarrowStore, SleepStore, MoodStore];

/** While the tab is hidden it does not listen to the stores. It updates when it shows again. */
export function useScoreState(showing: boolean, demo: boolean): ScoreTabState {
  const sets = useDemoData(demo);
  const build = () => (demo ? buildDemoState(sets) : buildScoreState());
  return useStableStores(showing && !demo ? SCORE_STORES : NONE, build, [showing, demo, sets]);
}

/** Computes the signal only while it is `wanted`. Otherwise, returns the latest one. */
export function useTrackingSignal(userId: string, wanted: boolean): TrackingSignal | undefined {
  const latest = useRef<TrackingSignal>(undefined);
  const build = () => (wanted ? computeTrackingSignal(userId) : latest.current);
  latest.current = useStableStores(wanted ? SIGNAL_STORES : NONE, build, [wanted, userId]);
  return latest.current;
}
