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
import { type DataRequests, fullDay, fullDayKey, weekStart } from './common';

export const days: DataRequests[] = [
  [
    TarrowActionCreators,
    {
      fetchTarrowDataByDay: [
        ({ id }) => TarrowActionCreators.fetchTarrowDataByDay(id, fullDayKey, true),
        ({ id }) => TarrowStore.getStepsByDay(id, fullDayKey),
      ],
      fetchTarrowDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchTarrowDateRangeData(id, weekStart, fullDayKey, true),
        ({ id }) => TarrowStore.getStepsByDay(id, fullDayKey),
      ],
      fetchTarrowMonthsData: [
        ({ id }) => TarrowActionCreators.fetchTarrowMonthsData(id, true),
        ({ id }) => TarrowStore.getMonthsHistory(id),
      ],
      fetchWeightDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchWeightDateRangeData(id, weekStart, fullDayKey, true),
        ({ id }) => TarrowStore.getLatestWeightForUser(id),
      ],
      fetchWeightForecast: [
        ({ id }) => TarrowActionCreators.fetchWeightForecast(id),
        ({ id }) => TarrowStore.getFutureWeights(id),
      ],
      fetchEndpointByDay: [
        ({ id }) => TarrowActionCreators.fetchEndpointByDay(id, fullDayKey, 'food-item', true),
        ({ id }) => TarrowStore.getFoodByDay(id, fullDayKey),
      ],
      fetchEndpointDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchEndpointDateRangeData(id, weekStart, fullDayKey, 'bloodsugar', true),
        ({ id }) => TarrowStore.getBloodsugarByDay(id, fullDayKey),
      ],
      fetchRawComputer: [
        ({ id }) => TarrowActionCreators.fetchRawComputer(id, weekStart, fullDayKey, true),
        ({ id }) => TarrowStore.getRawComputerActivityByDay(id, fullDayKey),
      ],
      fetchWeather: [
        ({ id }) => TarrowActionCreators.fetchWeather(id, weekStart, fullDayKey),
        ({ id }) => TarrowStore.getWeatherByDay(id, fullDayKey),
      ],
    },
  ],
  [
    BloodPressureActionCreators,
    {
      getLatestBloodPressures: [
        ({ id }) => BloodPressureActionCreators.getLatestBloodPressures(id),
        ({ id }) => TarrowStore.getBloodpressureByDay(id, fullDayKey),
      ],
    },
  ],
  [
    StepChunkActionCreators,
    {
      fetchChunkedStepsForDay: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDay(id, fullDayKey, undefined, true),
        () => StepStore.getChunkedStepsByDay(fullDayKey),
      ],
      fetchChunkedStepsForDays: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDays(id, weekStart, fullDayKey, undefined, true),
        () => StepStore.getChunkedStepsByDay(fullDayKey),
      ],
    },
  ],
  [
    SleepActionCreators,
    {
      fetchSmartSleepForDays: [
        ({ id, username }) => SleepActionCreators.fetchSmartSleepForDays(id, username, weekStart, fullDayKey, true),
        ({ id }) => SleepStore.getSleepByDay(id, fullDayKey),
      ],
      fetchSleepAiForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepAiForDays(id, username, weekStart, fullDayKey, true),
      ],
      fetchSleepScoreForDay: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDay(id, username, fullDayKey, true),
        ({ id }) => SleepStore.getSleepByDay(id, fullDayKey)?.score,
      ],
      fetchSleepScoreForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDays(id, username, weekStart, fullDayKey, true),
        ({ id }) => SleepStore.getSleepByDay(id, fullDayKey)?.score,
      ],
    },
  ],
  [
    MoodActionCreators,
    {
      fetchMoodsForDays: [
        ({ id }) => MoodActionCreators.fetchMoodsForDays(id, weekStart, fullDayKey, true),
        () => MoodStore.getMoodForDaysBetween(fullDay.subtract(1, 'second'), fullDay.endOf('day')),
      ],
    },
  ],
  [
    SongActionCreators,
    {
      fetchLatestSongsForUser: [
        ({ id }) => SongActionCreators.fetchLatestSongsForUser(id, 50),
        () => MusicStore.getSongsForDays(TextUtils.getDayRange(fullDay, now())),
      ],
      fetchSongsForTimeRange: [
        ({ id }) => SongActionCreators.fetchSongsForTimeRange(id, fullDay.unix(), fullDay.endOf('day').unix()),
        () => MusicStore.getMusicByDay(fullDayKey),
      ],
    },
  ],
  [
    GoalActionCreators,
    {
      fetchGoalsForUser: [
        ({ id }) => GoalActionCreators.fetchGoalsForUser(id, weekStart, fullDayKey, true),
        () => GoalStore.getGoalsOnDate(fullDay),
      ],
    },
  ],
];
