/*
 * Pairs requests for a person's daily data with the store reads that look up what they load,
 * grouped by the action creators that send them. Building the table sends nothing, because both
 * halves of a pair are functions that wait for a person. The read half returns what its store
 * holds at that moment, so a caller has to let the request settle first. Both halves take their
 * dates from the same constants, which are computed once when they are imported, so a request and
 * its read can't drift to different days. The table is later spread into the full list of
 * fetchings.
 */
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { StepStore } from '@/core/steps/StepStore';
import { BloodPressureActionCreators } from '@/core/tarrow/BloodPressureActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { day, type Fetchings, full, weekStart } from './asking';

/**
 * Range requests run from `weekStart` to `full`, six days apart: if `full` is May 10, they start
 * on May 4. Most of their reads look only at `full`, so data for the earlier days alone wouldn't
 * show up there. Several requests share a read, such as both step requests of
 * `TarrowActionCreators`, so a value left by one can hide that the other loaded nothing, unless
 * the store is emptied in between. `fetchSleepAiForDays` has no read, and the score reads use `?.`
 * to give undefined when the day has no sleep record. The song range is passed in Unix seconds,
 * from `day` to its end.
 */
export const days: Fetchings[] = [
  [
    TarrowActionCreators,
    {
      fetchTarrowDataByDay: [
        ({ id }) => TarrowActionCreators.fetchTarrowDataByDay(id, full, true),
        ({ id }) => TarrowStore.getStepsByDay(id, full),
      ],
      fetchTarrowDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchTarrowDateRangeData(id, weekStart, full, true),
        ({ id }) => TarrowStore.getStepsByDay(id, full),
      ],
      fetchTarrowMonthsData: [
        ({ id }) => TarrowActionCreators.fetchTarrowMonthsData(id, true),
        ({ id }) => TarrowStore.getMonthsHistory(id),
      ],
      fetchWeightDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchWeightDateRangeData(id, weekStart, full, true),
        ({ id }) => TarrowStore.getLatestWeightForUser(id),
      ],
      fetchWeightForecast: [
        ({ id }) => TarrowActionCreators.fetchWeightForecast(id),
        ({ id }) => TarrowStore.getFutureWeights(id),
      ],
      fetchEndpointByDay: [
        ({ id }) => TarrowActionCreators.fetchEndpointByDay(id, full, 'food-item', true),
        ({ id }) => TarrowStore.getFoodByDay(id, full),
      ],
      fetchEndpointDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchEndpointDateRangeData(id, weekStart, full, 'bloodsugar', true),
        ({ id }) => TarrowStore.getBloodsugarByDay(id, full),
      ],
      fetchRawComputer: [
        ({ id }) => TarrowActionCreators.fetchRawComputer(id, weekStart, full, true),
        ({ id }) => TarrowStore.getRawComputerActivityByDay(id, full),
      ],
      fetchWeather: [
        ({ id }) => TarrowActionCreators.fetchWeather(id, weekStart, full),
        ({ id }) => TarrowStore.getWeatherByDay(id, full),
      ],
    },
  ],
  [
    BloodPressureActionCreators,
    {
      getLatestBloodPressures: [
        ({ id }) => BloodPressureActionCreators.getLatestBloodPressures(id),
        ({ id }) => TarrowStore.getBloodpressureByDay(id, full),
      ],
    },
  ],
  [
    StepChunkActionCreators,
    {
      fetchChunkedStepsForDay: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDay(id, full, undefined, true),
        () => StepStore.getChunkedStepsByDay(full),
      ],
      fetchChunkedStepsForDays: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDays(id, weekStart, full, undefined, true),
        () => StepStore.getChunkedStepsByDay(full),
      ],
    },
  ],
  [
    SleepActionCreators,
    {
      fetchSmartSleepForDays: [
        ({ id, username }) => SleepActionCreators.fetchSmartSleepForDays(id, username, weekStart, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full),
      ],
      fetchSleepAiForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepAiForDays(id, username, weekStart, full, true),
      ],
      fetchSleepScoreForDay: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDay(id, username, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full)?.score,
      ],
      fetchSleepScoreForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDays(id, username, weekStart, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full)?.score,
      ],
    },
  ],
  [
    MoodActionCreators,
    {
      fetchMoodsForDays: [
        ({ id }) => MoodActionCreators.fetchMoodsForDays(id, weekStart, full, true),
        () => MoodStore.getMoodForDaysBetween(day.subtract(1, 'second'), day.endOf('day')),
      ],
    },
  ],
  [
    SongActionCreators,
    {
      fetchLatestSongsForUser: [
        ({ id }) => SongActionCreators.fetchLatestSongsForUser(id, 50),
        () => MusicStore.getSongsForDays(TextUtils.getDayRange(day, now())),
      ],
      fetchSongsForTimeRange: [
        ({ id }) => SongActionCreators.fetchSongsForTimeRange(id, day.unix(), day.endOf('day').unix()),
        () => MusicStore.getMusicByDay(full),
      ],
    },
  ],
  [
    GoalActionCreators,
    {
      fetchGoalsForUser: [
        ({ id }) => GoalActionCreators.fetchGoalsForUser(id, weekStart, full, true),
        () => GoalStore.getGoalsOnDate(day),
      ],
    },
  ],
];
