/*
 * Keeps step records in memory, grouped by user and then by day, and returns them for one day or
 * several. Records come in only through `onReceiveChunkedSteps`, which skips incomplete ones and
 * puts the others into the timeline of their day. The getters only read, so asking for an unknown
 * user or day creates no entry.
 */
import type { HiddenTopics } from '@/core/api';
import { Flux, Store } from '@/core/flux';
import { hasIdAndTime } from '@/core/tarrow/intake/newRecords';
import { Timeline } from '@/core/tarrow/Timeline';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import type { StepChunk } from './records';
import { StepChunkActions } from './StepChunkActions';

/**
 * As a default parameter this runs at each call, so it follows the current sign-in.
 */
const viewerId = (): string => UserStore.getViewer()?.id ?? '';
const startOf = ({ startTime }: StepChunk) => startTime;

/** The steps in each short period of a day, by user and day. */
class StepStoreModel extends Store<typeof StepChunkActions> {
  private steps = new Map<string, Map<string, Timeline<StepChunk>>>();
  private latestError: unknown = null;

  constructor() {
    super();
    this.bindActions(StepChunkActions);
  }
  onReceiveUserLogout() {
    this.steps = new Map();
    this.latestError = null;
  }
  onReceiveError(error: unknown) {
    console.log('StepStore:', error);
    this.latestError = error;
  }

  onReceiveChunkedSteps({ userId = viewerId(), steps }: { userId?: string; steps?: (Partial<StepChunk> | null)[] }) {
    const days = this.steps.get(userId) ?? new Map<string, Timeline<StepChunk>>();
    this.steps.set(userId, days);
    for (const chunk of steps ?? []) {
      // Skips null and records without an id or start time, so `dayKey` below has a time to work
      // on.
      if (!hasIdAndTime<StepChunk>(chunk, startOf)) continue;
      // The start alone decides the day: a period that runs past midnight belongs wholly to the
      // day on which it began.
      const date = chunk.startTime.dayKey();
      const day = days.get(date) ?? new Timeline(startOf);
      day.put(chunk);
      days.set(date, day);
    }
  }

  onReceiveUnshared({ userId, topics }: HiddenTopics) {
    if (topics.includes('movement')) this.steps.delete(userId);
  }

  /** Without `userId`, returns the viewer's. */
  getChunkedStepsByDay(date: string, userId = viewerId()): StepChunk[] {
    return this.steps.get(userId)?.get(date)?.all() ?? [];
  }
  getChunkedStepsForDays(days: readonly DayRangeEntry[], userId = viewerId()): Record<string, StepChunk[]> {
    // Each requested day gets a key, with an empty list if it has no steps.
    return Object.fromEntries(days.map(({ date }) => [date, this.getChunkedStepsByDay(date, userId)]));
  }
  getLatestError(): unknown {
    return this.latestError;
  }
}

export const StepStore = Flux.createStore(StepStoreModel, 'StepStore');
