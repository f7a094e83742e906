/*
 * Decides what each row of the day shows, as a table in which every entry turns the day's data
 * into content. `rowsOf` first drops the rows that aren't listed, then renders those whose time
 * has come and gives the others null. The order of the table is the order of the result. Rows get
 * just the props they name, and mostly the rounded percentage, so that a change elsewhere in the
 * data leaves their props equal.
 */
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

/** The data for the rows: the props of `HelixDay`, and values computed from them. */
export interface RowsData extends HelixDayProps {
  /** `percent` as a whole number, for rows that needn't re-render every minute. */
  wholePercent: number;
  /**
   * Both ends of the range may lack their fields, so a row can't rely on a value being there.
   */
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
  /** Breakfast, lunch and dinner in one list. */
  mealItems: readonly FoodItem[];
  /**
   * Three rows receive this as a prop, so a new function on each render would change the props of
   * all three.
   */
  renderGoalCreateButton: RenderGoalCreateButton;
}

/**
 * A row can be missing in two ways: `isListed` removes it from the result, while `from` or an
 * empty `render` keeps its id with empty content.
 */
interface Row {
  id: string;
  /** The row is empty until this much of the day has gone by, in percent. */
  from?: number;
  /** Without it the row is always in the list. */
  isListed?: (day: RowsData) => boolean;
  /**
   * Called as a plain function, and not for every row each time, so it must not use hooks. Any
   * falsy result counts as empty.
   */
  render: (day: RowsData) => ReactNode;
}

/** Picks the props that a row needs, and no others: every changed prop would re-render it. */
const pick = <Key extends keyof RowsData>(day: RowsData, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, day[key]])) as Pick<RowsData, Key>;

/** Shared by two rows, because the day has a ruler in two places. */
const ruler: Omit<Row, 'id'> = {
  // `dim` is a boolean so that the ruler's props change once, at 20 percent, and not with each new
  // percentage. The `!!` turns a length of 0 into false, as React Native can't show a bare number
  // outside a `Text`.
  render: ({ visits, percent, light }) => !!visits?.length && <DayRuler light={light} dim={percent < 20} />,
};

/** The day from top to bottom. */
const rows: readonly Row[] = [
  {
    id: 'places',
    from: 15,
    render: (day) =>
      !!day.visits?.length && <PlacesStack visits={day.visits} {...pick(day, 'date', 'dayStart', 'dayEnd', 'light')} />,
  },
  { id: 'dayRuler', ...ruler },
  {
    id: 'brainGraph',
    from: 15,
    render: (day) => (
      <BrainGraph
        {...pick(day, 'computer', 'sleepForGraph', 'sleepAi', 'moods', 'handleSleepEdit')}
        {...pick(day, 'date', 'title', 'light', 'multiplier', 'demo')}
        username={day.viewer?.username}
      />
    ),
  },
  {
    id: 'sleepAI',
    from: 10,
    // Without a predicted duration the row is left out altogether. If there is one but the night
    // is recorded, the row stays listed and is empty.
    isListed: ({ sleepAi }) => !!sleepAi?.duration,
    // `missing` has to be true here, so nothing is shown while `sleep` itself is undefined.
    render: (day) =>
      !day.guest &&
      day.sleep?.missing &&
      day.sleepAi && (
        <SleepPrompt
          sleepAi={day.sleepAi}
          {...pick(day, 'handleSleepEdit', 'handleSleepSave', 'handlePredictedSleepEdit', 'startedSleepSave')}
          {...pick(day, 'percent', 'light', 'multiplier')}
        />
      ),
  },
  {
    id: 'appRows',
    from: 15,
    isListed: ({ computer }) => !!computer,
    render: (day) => {
      // `isListed` has already checked `computer`, but TypeScript doesn't know that here. The row
      // of a guest's day stays listed, without content.
      if (!day.computer || day.guest) return null;
      const apps = { computer: day.computer, ...pick(day, 'date', 'title', 'light', 'multiplier') };
      return day.demo ? <DemoAppRows {...apps} /> : <AppRows {...apps} username={day.viewer?.username} />;
    },
  },
  {
    id: 'mood',
    from: 30,
    render: (day) => {
      // Moods are shown only on the viewer's own current day, which is recognised by its title.
      if (day.guest || day.title !== 'today') return null;
      const look = pick(day, 'light', 'handleMoodPress');
      // The prompt gets the rounded percentage and the summary the exact one, so the summary's
      // props change more often.
      if (!day.moods?.length) return <MoodPrompt percent={day.wholePercent} {...look} />;
      return <MoodSummary moods={day.moods} percent={day.percent} {...look} />;
    },
  },
  {
    id: 'sleepAndComputer',
    from: 25,
    // An undefined `sleep` counts as not missing, so these buttons also appear before any sleep
    // data is there. When `missing` is true, `sleepAI` can take over.
    render: (day) =>
      !day.sleep?.missing && (
        <SleepAndComputerButtons
          {...pick(day, 'sleep', 'computer', 'goalTodos', 'date', 'light', 'multiplier', 'demo')}
          {...pick(day, 'handleDayPress', 'handleGoalPress', 'renderGoalCreateButton')}
          percent={day.wholePercent}
        />
      ),
  },
  {
    id: 'heart',
    from: 10,
    // The latest pulse decides whether there is a stack, and the highest one its height: 150 is
    // still low, 151 is tall, and no maximum counts as 0.
    render: (day) =>
      !!day.heart?.latest?.bpm && (
        <HeartStack
          heart={day.heart}
          {...pick(day, 'hrv', 'maxHrv', 'mindfulness', 'title', 'date', 'light', 'demo', 'handleDayPress')}
          username={day.viewer?.username}
          tall={(day.heart.max?.bpm ?? 0) > 150}
          percent={day.wholePercent}
        />
      ),
  },
  {
    id: 'heartAndMeditation',
    from: 30,
    render: (day) => (
      <HeartAndMeditationButtons
        {...pick(day, 'heart', 'sleep', 'hrv', 'minHrv', 'maxHrv', 'mindfulness', 'goalTodos', 'light')}
        {...pick(day, 'handleDayPress', 'handleGoalPress', 'renderGoalCreateButton')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'food',
    from: 50,
    // An empty list has neither a first nor a last item, so it ends up without content as well.
    render: (day) =>
      day.mealItems[0]?.time &&
      day.mealItems.at(-1)?.time && (
        <FoodAcross items={day.mealItems} {...pick(day, 'dayStart', 'light', 'handleMealPress')} />
      ),
  },
  {
    id: 'glucose',
    from: 40,
    render: (day) => (
      <GlucoseStack
        {...pick(day, 'bloodsugar', 'ketones', 'workoutsCount', 'date', 'handleDayPress')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'fitness',
    from: 20,
    // No percentage is passed, so the passing of time alone doesn't change this row's props.
    render: (day) => (
      <FitnessStack {...pick(day, 'stepChunks', 'runs', 'bikes', 'gyms', 'date', 'light', 'handleWorkoutPress')} />
    ),
  },
  { id: 'dayRuler2', ...ruler },
  {
    id: 'stepsAndWorkouts',
    from: 30,
    render: (day) => (
      <StepsAndWorkoutButtons
        {...pick(day, 'steps', 'runs', 'bikes', 'gyms', 'workoutsCount', 'runDistance', 'bikeDistance', 'goalTodos')}
        {...pick(day, 'viewer', 'title', 'light', 'multiplier')}
        {...pick(day, 'handleDayPress', 'handleGoalPress', 'handleWorkoutPress', 'renderGoalCreateButton')}
        percent={day.wholePercent}
      />
    ),
  },
  {
    id: 'foodTotals',
    from: 50,
    // Exactly 100 calories are not enough, and missing totals count as 0.
    isListed: ({ meals }) => (meals?.totals?.calories ?? 0) > 100,
    render: (day) => day.meals && <FoodTotals meals={day.meals} {...pick(day, 'percent', 'light', 'handleDayPress')} />,
  },
  {
    id: 'weight',
    from: 30,
    // The unit is reduced to a boolean here, so the buttons needn't work it out from the viewer.
    render: (day) => (
      <WeightButtons
        {...pick(day, 'weight', 'bodyfat', 'viewer', 'light', 'handleDayPress')}
        metric={TextUtils.getWeightUnit(day.viewer) === 'kg'}
        percent={day.wholePercent}
      />
    ),
  },
  { id: 'musicTimeline', from: 15, render: (day) => <MusicTimeline {...pick(day, 'songs', 'date')} /> },
  {
    id: 'music',
    from: 30,
    render: (day) => (
      <MusicButton {...pick(day, 'songs', 'artists', 'albumArt', 'light', 'multiplier')} percent={day.wholePercent} />
    ),
  },
  {
    id: 'weather',
    from: 50,
    // A count of 0 must become false, for the same reason as in `ruler`.
    render: (day) =>
      !!day.weather?.count && (
        <BoxRow percent={day.wholePercent}>
          <BoxColumn>
            <DayWeather weather={day.weather} {...pick(day, 'title', 'viewer', 'light')} />
          </BoxColumn>
        </BoxRow>
      ),
  },
];

/** Returns each row with its current content, which may be empty. */
export const rowsOf = (day: RowsData) =>
  rows
    .filter(({ isListed }) => isListed?.(day) ?? true)
    .map(({ id, from = 0, render }) => ({ id, content: day.percent >= from ? render(day) : null }));
