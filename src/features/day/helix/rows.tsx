import type { ReactNode } from 'react';
import type { FoodItem, HrvSample } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { DayRuler } from '@/shared/hours';
import { HeartAndMeditationButtons } from './body/HeartAndMeditationButtons';
import { HeartStack } from './body/HeartStack';
import { SleepAndComputerButtons } from './body/SleepAndComputerButtons';
import { BoxColumn, BoxRow } from './boxes';
import { AppRows } from './brain/AppRows';
import { BrainGraph } from './brain/BrainGraph';
import { DemoAppRows } from './brain/DemoAppRows';
import { MoodPrompt } from './brain/MoodPrompt';
import { MoodSummary } from './brain/MoodSummary';
import { DayWeather } from './DayWeather';
import { FoodAcross } from './food/FoodAcross';
import { FoodTotals } from './food/FoodTotals';
import { GlucoseStack } from './food/GlucoseStack';
import { FitnessStack } from './moving/FitnessStack';
import { StepsAndWorkoutButtons } from './moving/StepsAndWorkoutButtons';
import { MusicButton } from './music/MusicButton';
import { MusicTimeline } from './music/MusicTimeline';
import { PlacesStack } from './places/PlacesStack';
import { SleepPrompt } from './sleep/SleepPrompt';
import type { HelixDayProps, RenderGoalCreateButton } from './types';
import { WeightButtons } from './WeightButtons';

/** What the rows are drawn from: what the host gave, and what the frame made of it. */
export interface DrawnDay extends HelixDayProps {
  /** For rows that need not move with every minute. */
  wholePercent: number;
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
  /** Breakfast, lunch and dinner in one list. */
  mealItems: readonly FoodItem[];
  renderGoalCreateButton: RenderGoalCreateButton;
}

interface Row {
  id: string;
  /** How much of the day must have gone by, in percent. */
  from?: number;
  /** Without it the row is always in the list. */
  isListed?: (day: DrawnDay) => boolean;
  draw: (day: DrawnDay) => ReactNode;
}

/** A row is drawn anew when something that it is given has changed: it gets what it draws, and nothing else. */
const given = <Key extends keyof DrawnDay>(day: DrawnDay, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, day[key]])) as Pick<DrawnDay, Key>;

/** The ruler stands in the list twice. */
const ruler: Omit<Row, 'id'> = {
  draw: ({ visits, percent, light }) => !!visits?.length && <DayRuler light={light} dim={percent < 20} />,
};

/** The day from top to bottom. */
const rows: readonly Row[] = [
  {
    id: 'places',
    from: 15,
    draw: (day) =>
      !!day.visits?.length && (
        <PlacesStack visits={day.visits} {...given(day, 'date', 'dayStart', 'dayEnd', 'light')} />
      ),
  },
  { id: 'dayRuler', ...ruler },
  {
    id: 'brainGraph',
    from: 15,
    draw: (day) => (
      <BrainGraph
        {...given(day, 'computer', 'sleepForGraph', 'sleepAi', 'moods', 'handleSleepEdit')}
        {...given(day, 'date', 'title', 'light', 'multiplier', 'demo')}
        username={day.viewer?.username}
      />
    ),
  },
  {
    id: 'sleepAI',
    from: 10,
    isListed: ({ sleepAi }) => !!sleepAi?.duration,
    draw: (day) =>
      !day.guest &&
      day.sleep?.missing &&
      day.sleepAi && (
        <SleepPrompt
          sleepAi={day.sleepAi}
          {...given(day, 'handleSleepEdit', 'handleSleepSave', 'handlePredictedSleepEdit', 'startedSleepSave')}
          {...given(day, 'percent', 'light', 'multiplier')}
        />
      ),
  },
  {
    id: 'appRows',
    from: 15,
    isListed: ({ computer }) => !!computer,
    draw: (day) => {
      if (!day.computer || day.guest) return null;
      const apps = { computer: day.computer, ...given(day, 'date', 'title', 'light', 'multiplier') };
      return day.demo ? <DemoAppRows {...apps} /> : <AppRows {...apps} username={day.viewer?.username} />;
    },
  },
  {
    id: 'mood',
    from: 30,
    draw: (day) => {
      if (day.guest || day.title !== 'today') return null;
      const look = given(day, 'light', 'handleMoodPress');
      if (!day.moods?.length) return <MoodPrompt percent={day.wholePercent} {...look} />;
      return <MoodSummary moods={day.moods} percent={day.percent} {...look} />;
    },
  },
  {
    id: 'sleepAndComputer',
    from: 25,
    draw: (day) =>
      !day.sleep?.missing && (
        <SleepAndComputerButtons
          {...given(day, 'sleep', 'computer', 'goalTodos', 'date', 'light', 'multiplier', 'demo')}
          {...given(day, 'handleDayPress', 'handleGoalPress', 'renderGoalCreateButton')}
          percent={day.wholePercent}
        />
      ),
  },
  {
    id: 'heart',
    from: 10,
    draw: (day) =>
      !!day.heart?.latest?.bpm && (
        <HeartStack
          heart={day.heart}
          {...given(day, 'hrv', 'maxHrv', 'mindfulness', 'title', 'date', 'light', 'demo', 'handleDayPress')}
          username={day.viewer?.username}
          tall={(day.heart.max?.bpm ?? 0) > 150}
          percent={day.wholePercent}
        />
      ),
  },
  {
    id: 'heartAndMeditation',
    from: 30,
    draw: (day) => (
      <HeartAndMeditationButtons
        {...given(day, 'heart', 'sleep', 'hrv', 'minHrv', 'maxHrv', 'mindfulness', 'goalTodos', 'light')}
        {...given(day, 'handleDayPress', 'handleGoalPress', 'renderGoalCreateButton')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'food',
    from: 50,
    draw: (day) =>
      day.mealItems[0]?.time &&
      day.mealItems.at(-1)?.time && (
        <FoodAcross items={day.mealItems} {...given(day, 'dayStart', 'light', 'handleMealPress')} />
      ),
  },
  {
    id: 'glucose',
    from: 40,
    draw: (day) => (
      <GlucoseStack
        {...given(day, 'bloodsugar', 'ketones', 'workoutsCount', 'date', 'handleDayPress')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'fitness',
    from: 20,
    draw: (day) => (
      <FitnessStack {...given(day, 'stepChunks', 'runs', 'bikes', 'gyms', 'date', 'light', 'handleWorkoutPress')} />
    ),
  },
  { id: 'dayRuler2', ...ruler },
  {
    id: 'stepsAndWorkouts',
    from: 30,
    draw: (day) => (
      <StepsAndWorkoutButtons
        {...given(day, 'steps', 'runs', 'bikes', 'gyms', 'workoutsCount', 'runDistance', 'bikeDistance', 'goalTodos')}
        {...given(day, 'viewer', 'title', 'light', 'multiplier')}
        {...given(day, 'handleDayPress', 'handleGoalPress', 'handleWorkoutPress', 'renderGoalCreateButton')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'foodTotals',
    from: 50,
    isListed: ({ meals }) => (meals?.totals?.calories ?? 0) > 100,
    draw: (day) => day.meals && <FoodTotals meals={day.meals} {...given(day, 'percent', 'light', 'handleDayPress')} />,
  },
  {
    id: 'weight',
    from: 30,
    draw: (day) => (
      <WeightButtons
        {...given(day, 'weight', 'bodyfat', 'viewer', 'light', 'handleDayPress')}
        metric={TextUtils.getWeightUnit(day.viewer) === 'kg'}
        percent={day.wholePercent}
      />
    ),
  },
  { id: 'musicTimeline', from: 15, draw: (day) => <MusicTimeline {...given(day, 'songs', 'date')} /> },
  {
    id: 'music',
    from: 30,
    draw: (day) => (
      <MusicButton {...given(day, 'songs', 'artists', 'albumArt', 'light', 'multiplier')} percent={day.wholePercent} />
    ),
  },
  {
    id: 'weather',
    from: 50,
    draw: (day) =>
      !!day.weather?.count && (
        <BoxRow percent={day.wholePercent}>
          <BoxColumn>
            <DayWeather weather={day.weather} {...given(day, 'title', 'viewer', 'light')} />
          </BoxColumn>
        </BoxRow>
      ),
  },
];

/** Each row with what it draws now, which may be nothing. */
export const rowsOf = (day: DrawnDay) =>
  rows
    .filter(({ isListed }) => isListed?.(day) ?? true)
    .map(({ id, from = 0, draw }) => ({ id, content: day.percent >= from ? draw(day) : null }));
