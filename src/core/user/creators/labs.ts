import { ApiClient, path, post } from '@/core/api';
import { AlgoFeedActions } from '@/core/feed/AlgoFeedActions';
import { type DateTime, now } from '@/core/time';
import { responseCache } from '@/platform/responseCache';
import type { AcademyChapter, Benefit, Experiment, Habit, HabitReview } from '../records';
import { UserActions } from '../UserActions';
import { run, runLogged } from './requests';

type Callback = () => void;

const gotAnError = 'got an error';

export const labCreators = {
  fetchBenefits(): void {
    run(async () => {
      const { benefits } = await ApiClient.getJson<{ benefits: Benefit[] }>('data/benefits/', null, 18_000);
      if (benefits) UserActions.receiveBenefits(benefits);
    });
  },
  fetchHabitsForBenefit(benefitId: string, callback?: Callback): void {
    run(async () => {
      const { habits } = await ApiClient.getJson<{ habits: Habit[] }>(
        path`data/benefit/${benefitId}/habits/`,
        null,
        300,
      );
      if (habits) UserActions.receiveHabits({ benefitId, habits });
      callback?.();
    });
  },
  getReviewsForHabit(habitId: string, callback?: Callback): void {
    run(async () => {
      const address = path`data/habit/${habitId}/reviews/`;
      const { reviews } = await ApiClient.getJson<{ reviews: HabitReview[] }>(address, null, 60, true);
      if (reviews) UserActions.receiveReviews({ habitId, reviews });
      callback?.();
    });
  },
  getExperimentsForUser(userId: string, from: string, to: string, force = false): void {
    ApiClient.getJson<{ experiments: Experiment[] }>(
      path`data/user/${userId}/days/${from}/${to}/experiments/`,
      null,
      120,
      force,
    )
      .then(({ experiments }) => experiments && UserActions.receiveExperiments({ userId, experiments }))
      .catch(() => undefined);
  },
  /** Times are UTC texts. */
  startExperiment(
    userId: string,
    habitId: string,
    startTime: string,
    endTime: string,
    intention: string,
    iteration: number,
    callback?: Callback,
  ): void {
    run(async () => {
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
  cancelExperiment(userId: string, experimentId: string | undefined, callback?: Callback): void {
    if (!experimentId) return;
    runLogged(gotAnError, async () => {
      await post('data/user/delete/experiment/', { user_id: userId, experiment_id: experimentId });
      responseCache?.clearAll();
      AlgoFeedActions.receiveReset();
      UserActions.receiveExperimentCancel(userId);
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
  ): void {
    runLogged(gotAnError, async () => {
      const { experiment } = await post<{ experiment: Experiment }>('data/user/create/review/', {
        experiment_id: experimentId,
        habit_id: habitId,
        time: now().toUtcText(),
        rating,
        effect,
        ease,
        text,
        public: true,
      });
      if (experiment) UserActions.receiveExperiments({ userId: experiment.userId, experiments: [experiment] });
      callback?.();
    });
  },
  setExperimentSuccess(experimentId: string, success: boolean, callback?: Callback): void {
    runLogged(gotAnError, async () => {
      await post('data/update/experiment/success/', { experiment_id: experimentId, success: success ? 1 : 0 });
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
  ): void {
    if (!experimentId || !time || !activity) return;
    const entry = { time: time.toUtcText(), activity, duration, amount, difficulty, intensity };
    run(async () => {
      await post('data/user/create/log-entry/', { experiment_id: experimentId, ...entry });
      callback?.();
    });
  },
  createNote(
    experimentId: string | undefined,
    time: DateTime | undefined,
    text: string | undefined,
    callback?: Callback,
  ): void {
    if (!experimentId || !time || !text) return;
    run(async () => {
      await post('data/user/create/note/', { experiment_id: experimentId, time, text });
      callback?.();
    });
  },
  getAcademy(_userId: string, username: string | undefined, force = false): void {
    run(async () => {
      const { chapters } = await ApiClient.getJsonFromWebsite<{ chapters: AcademyChapter[] }>(
        path`${username}/ai/academy/`,
        null,
        172_800,
        force,
      );
      UserActions.receiveAcademyChapters(chapters);
    });
  },
};
