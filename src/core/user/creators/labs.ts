/*
 * Loads benefits, habits, reviews, experiments and academy chapters, and sends the changes that a
 * user makes to an experiment. Reads pass what arrives to `UserActions` and resolve to a boolean,
 * while writes resolve to an `Outcome`. Edits to an existing experiment go through `change`, which
 * adds its id to the body and drops the experiment from the stores if it turns out to be deleted.
 * Starting and cancelling have their own requests. No state is kept here.
 */
import {
  ApiClient,
  type ApiResponse,
  createRequestHelpers,
  type Outcome,
  path,
  post,
  rejectUnlessDeleted,
  unsentFailure,
  updateStoresIfDeleted,
} from '@/core/api';
import { type DateTime, now } from '@/core/time';
import type { AcademyChapter, Benefit, Experiment, Habit, HabitReview } from '../records';
import { UserActions } from '../UserActions';
import { read, withErrorLogging, write } from './requests';

/**
 * In the writes below, this is the last step of the work, so a request that rejects skips it.
 */
type Callback = () => void;

const gotAnError = 'got an error';

/** Changes an experiment. If it was cancelled on another device, removes it from the lists here too. */
const change = <T = object>(address: string, experimentId: string, edit: object): Promise<ApiResponse<T>> =>
  updateStoresIfDeleted(post<T>(address, { experiment_id: experimentId, ...edit }), () =>
    UserActions.receiveExperimentCancel({ experimentId }),
  );

export const experimentActionCreators = {
  fetchBenefits(): Promise<boolean> {
    return read(ApiClient.getJson<{ benefits: Benefit[] }>('data/benefits/', null, 18_000), ({ benefits }) => {
      // A response without the list leaves the stored benefits as they were.
      if (benefits) UserActions.receiveBenefits(benefits);
    });
  },
  fetchHabitsForBenefit(benefitId: string, callback?: Callback): Promise<boolean> {
    return read(
      ApiClient.getJson<{ habits: Habit[] }>(path`data/benefit/${benefitId}/habits/`, null, 300),
      ({ habits }) => {
        if (habits) UserActions.receiveHabits({ benefitId, habits });
        // Runs even if the response had no `habits`, so the caller can't take it as proof that the
        // stores have new ones.
        callback?.();
      },
    );
  },
  // The final `true` forces the request past the cache, so each call asks the back end for the
  // current reviews.
  getReviewsForHabit(habitId: string, callback?: Callback): Promise<boolean> {
    return read(
      ApiClient.getJson<{ reviews: HabitReview[] }>(path`data/habit/${habitId}/reviews/`, null, 60, true),
      ({ reviews }) => {
        if (reviews) UserActions.receiveReviews({ habitId, reviews });
        callback?.();
      },
    );
  },
  getExperimentsForUser(
    userId: string,
    from: string,
    to: string,
    force = false,
    callback?: Callback,
  ): Promise<boolean> {
    // These helpers get no error handler, so a failure isn't passed to `UserActions.receiveError`
    // as it is with the shared `read`. The caller learns of it from the returned boolean.
    return createRequestHelpers().read(
      ApiClient.getJson<{ experiments: Experiment[] }>(
        path`data/user/${userId}/days/${from}/${to}/experiments/`,
        null,
        120,
        force,
      ),
      ({ experiments }) => {
        // An empty array passes this check, so a range without experiments still reaches the
        // stores and runs `callback`. A response without the list does neither.
        if (!experiments) return;
        UserActions.receiveExperiments({ userId, experiments, days: [from, to] });
        callback?.();
      },
    );
  },
  /** `startTime` and `endTime` are UTC, in the format of `toUtcText`. */
  startExperiment(
    userId: string,
    habitId: string,
    startTime: string,
    endTime: string,
    intention: string,
    iteration: number,
    callback?: Callback,
  ): Promise<Outcome> {
    return write(async () => {
      // Uses `post` directly, because `change` needs the id of an experiment that exists already.
      const { experiment } = await post<{ experiment: Experiment }>('data/user/create/experiment/', {
        user_id: userId,
        habit_id: habitId,
        start_time: startTime,
        end_time: endTime,
        intention,
        iteration,
        last_measured: now().toUtcText(),
      });
      if (experiment) UserActions.receiveExperiments({ userId, experiments: [experiment] });
      callback?.();
    });
  },
  cancelExperiment(userId: string, experimentId: string | undefined, callback?: Callback): Promise<Outcome> {
    // Without an id nothing is sent, and the stores stay untouched.
    if (!experimentId) return unsentFailure();
    return withErrorLogging(gotAnError).write(async () => {
      const body = { user_id: userId, experiment_id: experimentId };
      // Has to come before the store update: if it rejects, the experiment stays in the lists.
      await rejectUnlessDeleted(ApiClient.postJson('data/user/delete/experiment/', null, body));
      UserActions.receiveExperimentCancel({ experimentId });
      callback?.();
    });
  },
  /** Reviews are always public. */
  rateExperiment(
    experimentId: string,
    habitId: string,
    rating: number,
    ease: number,
    effect: number,
    text: string,
    _publicFlag?: boolean,
    callback?: Callback,
  ): Promise<Outcome> {
    return withErrorLogging(gotAnError).write(async () => {
      const { experiment } = await change<{ experiment: Experiment }>('data/user/create/review/', experimentId, {
        habit_id: habitId,
        time: now().toUtcText(),
        rating,
        effect,
        ease,
        text,
        public: true,
      });
      // The caller passes no user id, so the owner is taken from the returned experiment.
      if (experiment) UserActions.receiveExperiments({ userId: experiment.userId, experiments: [experiment] });
      callback?.();
    });
  },
  setExperimentSuccess(experimentId: string, success: boolean, callback?: Callback): Promise<Outcome> {
    return withErrorLogging(gotAnError).write(async () => {
      // The back end gets a number, so `false` is sent as 0. The response isn't stored, so the
      // lists don't show the new value until the experiments are fetched again.
      await change('data/update/experiment/success/', experimentId, { success: success ? 1 : 0 });
      callback?.();
    });
  },
  createLogEntry(
    experimentId: string | undefined,
    time: DateTime | undefined,
    activity: string | undefined,
    duration?: number,
    amount?: number,
    difficulty?: number,
    intensity?: number,
    callback?: Callback,
  ): Promise<Outcome> {
    // An empty `activity` also counts as missing. The four numbers aren't checked, so an entry
    // with a `duration` of 0 is still sent.
    if (!experimentId || !time || !activity) return unsentFailure();
    const entry = { time: time.toUtcText(), activity, duration, amount, difficulty, intensity };
    return write(async () => {
      await change('data/user/create/log-entry/', experimentId, entry);
      callback?.();
    });
  },
  createNote(
    experimentId: string | undefined,
    time: DateTime | undefined,
    text: string | undefined,
    callback?: Callback,
  ): Promise<Outcome> {
    // An empty `text` is treated like a missing one, so no blank note is sent.
    if (!experimentId || !time || !text) return unsentFailure();
    return write(async () => {
      await change('data/user/create/note/', experimentId, { time, text });
      callback?.();
    });
  },
  // The address is built from `username` alone. Chapters may come from the cache for 172,800
  // seconds, which is 48 hours, unless `force` is set.
  getAcademy(_userId: string, username: string | undefined, force = false): Promise<boolean> {
    return read(
      ApiClient.getJsonFromWebsite<{ chapters: AcademyChapter[] }>(path`${username}/ai/academy/`, null, 172_800, force),
      ({ chapters }) => {
        UserActions.receiveAcademyChapters(chapters);
      },
    );
  },
};
