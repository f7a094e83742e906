/*
 * Pairs requests for one user's daily health, mood, music and goal data with functions that read a
 * store afterwards. The outer list groups the entries by the action creators object that makes the
 * request, and each entry is keyed by the name of the method it calls. The first function of an
 * entry sends the request for the given person, and the second, where there is one, returns what
 * the store then holds. Nothing is sent while the module loads, because both are arrow functions
 * that run when called. Requests and reads share the same day constants, so they must change
 * together.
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
import { type DataRequests, dayKeyWithAllData, dayWithAllData, weekStart } from './common';

/**
 * Range requests run from weekStart to dayKeyWithAllData, but most of their readers look at that
 * last day alone, so answers for earlier days don't show there. The day and range variants for
 * steps share one reader, so a filled result can't tell which of them filled it. The sleep score
 * readers return just `score`, since fetchSmartSleepForDays reads the same sleep record. The mood
 * window opens one second before dayWithAllData, which keeps a mood at that very moment inside it
 * even if the bounds are exclusive. Latest songs are read up to now() because that request names
 * no day. fetchSleepAiForDays has no reader.
 */
export const days: DataRequests[] = [
  [
    TarrowActionCreators,
    {
      fetchTarrowDataByDay: [
        ({ id }) => TarrowActionCreators.fetchTarrowDataByDay(id, dayKeyWithAllData, true),
        ({ id }) => TarrowStore.getStepsByDay(id, dayKeyWithAllData),
      ],
      fetchTarrowDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchTarrowDateRangeData(id, weekStart, dayKeyWithAllData, true),
        ({ id }) => TarrowStore.getStepsByDay(id, dayKeyWithAllData),
      ],
      fetchTarrowMonthsData: [
        ({ id }) => TarrowActionCreators.fetchTarrowMonthsData(id, true),
        ({ id }) => TarrowStore.getMonthsHistory(id),
      ],
      fetchWeightDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchWeightDateRangeData(id, weekStart, dayKeyWithAllData, true),
        ({ id }) => TarrowStore.getLatestWeightForUser(id),
      ],
      fetchWeightForecast: [
        ({ id }) => TarrowActionCreators.fetchWeightForecast(id),
        ({ id }) => TarrowStore.getFutureWeights(id),
      ],
      fetchEndpointByDay: [
        ({ id }) => TarrowActionCreators.fetchEndpointByDay(id, dayKeyWithAllData, 'food-item', true),
        ({ id }) => TarrowStore.getFoodByDay(id, dayKeyWithAllData),
      ],
      fetchEndpointDateRangeData: [
        ({ id }) =>
          TarrowActionCreators.fetchEndpointDateRangeData(id, weekStart, dayKeyWithAllData, 'bloodsugar', true),
        ({ id }) => TarrowStore.getBloodsugarByDay(id, dayKeyWithAllData),
      ],
      fetchRawComputer: [
        ({ id }) => TarrowActionCreators.fetchRawComputer(id, weekStart, dayKeyWithAllData, true),
        ({ id }) => TarrowStore.getRawComputerActivityByDay(id, dayKeyWithAllData),
      ],
      fetchWeather: [
        ({ id }) => TarrowActionCreators.fetchWeather(id, weekStart, dayKeyWithAllData),
        ({ id }) => TarrowStore.getWeatherByDay(id, dayKeyWithAllData),
      ],
    },
  ],
  [
    BloodPressureActionCreators,
    {
      getLatestBloodPressures: [
        ({ id }) => BloodPressureActionCreators.getLatestBloodPressures(id),
        ({ id }) => TarrowStore.getBloodpressureByDay(id, dayKeyWithAllData),
      ],
    },
  ],
  [
    StepChunkActionCreators,
    {
      fetchChunkedStepsForDay: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDay(id, dayKeyWithAllData, undefined, true),
        () => StepStore.getChunkedStepsByDay(dayKeyWithAllData),
      ],
      fetchChunkedStepsForDays: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDays(id, weekStart, dayKeyWithAllData, undefined, true),
        () => StepStore.getChunkedStepsByDay(dayKeyWithAllData),
      ],
    },
  ],
  [
    SleepActionCreators,
    {
      fetchSmartSleepForDays: [
        ({ id, username }) =>
          SleepActionCreators.fetchSmartSleepForDays(id, username, weekStart, dayKeyWithAllData, true),
        ({ id }) => SleepStore.getSleepByDay(id, dayKeyWithAllData),
      ],
      fetchSleepAiForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepAiForDays(id, username, weekStart, dayKeyWithAllData, true),
      ],
      fetchSleepScoreForDay: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDay(id, username, dayKeyWithAllData, true),
        ({ id }) => SleepStore.getSleepByDay(id, dayKeyWithAllData)?.score,
      ],
      fetchSleepScoreForDays: [
        ({ id, username }) =>
          SleepActionCreators.fetchSleepScoreForDays(id, username, weekStart, dayKeyWithAllData, true),
        ({ id }) => SleepStore.getSleepByDay(id, dayKeyWithAllData)?.score,
      ],
    },
  ],
  [
    MoodActionCreators,
    {
      fetchMoodsForDays: [
        ({ id }) => MoodActionCreators.fetchMoodsForDays(id, weekStart, dayKeyWithAllData, true),
        () => MoodStore.getMoodForDaysBetween(dayWithAllData.subtract(1, 'second'), dayWithAllData.endOf('day')),
      ],
    },
  ],
  [
    SongActionCreators,
    {
      fetchLatestSongsForUser: [
        ({ id }) => SongActionCreators.fetchLatestSongsForUser(id, 50),
        () => MusicStore.getSongsForDays(TextUtils.getDayRange(dayWithAllData, now())),
      ],
      fetchSongsForTimeRange: [
        ({ id }) =>
          SongActionCreators.fetchSongsForTimeRange(id, dayWithAllData.unix(), dayWithAllData.endOf('day').unix()),
        () => MusicStore.getMusicByDay(dayKeyWithAllData),
      ],
    },
  ],
  [
    GoalActionCreators,
    {
      fetchGoalsForUser: [
        ({ id }) => GoalActionCreators.fetchGoalsForUser(id, weekStart, dayKeyWithAllData, true),
        () => GoalStore.getGoalsOnDate(dayWithAllData),
      ],
    },
  ],
];
