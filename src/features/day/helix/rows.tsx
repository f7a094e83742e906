import type { ReactNode } from 'react';
import type { FoodItem, HrvSample } from '@/core/tarrow/records';
import { HeartAndMeditationButtons } from './body/HeartAndMeditationButtons';
import { HeartStack } from './body/HeartStack';
import { SleepAndComputerButtons } from './body/SleepAndComputerButtons';
import { AppRows } from './brain/AppRows';
import { BrainGraph } from './brain/BrainGraph';
import { DemoAppRows } from './brain/DemoAppRows';
import { MoodPrompt } from './brain/MoodPrompt';
import { MoodSummary } from './brain/MoodSummary';
import { DayRuler } from './DayRuler';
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

const renderPlaces = ({ visits = [], date, dayStart, dayEnd, light }: DrawnDay) =>
  visits.length > 0 && <PlacesStack visits={visits} date={date} dayStart={dayStart} dayEnd={dayEnd} light={light} />;

const renderRuler = ({ visits = [], percent, light }: DrawnDay) =>
  visits.length > 0 && <DayRuler light={light} dim={percent < 20} />;

const renderBrainGraph = ({ computer, sleepForGraph, sleepAi, moods, viewer, ...day }: DrawnDay) => (
  <BrainGraph
    computer={computer}
    sleepForGraph={sleepForGraph}
    sleepAi={sleepAi}
    moods={moods}
    username={viewer?.username}
    date={day.date}
    title={day.title}
    light={day.light}
    multiplier={day.multiplier}
    demo={day.demo}
    handleSleepEdit={day.handleSleepEdit}
  />
);

const renderSleepPrompt = ({ sleepAi, sleep, guest, ...day }: DrawnDay) =>
  !guest &&
  sleep?.missing &&
  sleepAi && (
    <SleepPrompt
      sleepAi={sleepAi}
      percent={day.percent}
      light={day.light}
      multiplier={day.multiplier}
      startedSleepSave={day.startedSleepSave}
      handleSleepEdit={day.handleSleepEdit}
      handleSleepSave={day.handleSleepSave}
      handlePredictedSleepEdit={day.handlePredictedSleepEdit}
    />
  );

function renderApps({ computer, guest, demo, viewer, date, title, light, multiplier }: DrawnDay) {
  if (!computer || guest) return null;
  const day = { computer, date, title, light, multiplier };
  return demo ? <DemoAppRows {...day} /> : <AppRows {...day} username={viewer?.username} />;
}

function renderMoodButton({ moods = [], guest, title, light, percent, wholePercent, handleMoodPress }: DrawnDay) {
  if (guest || title !== 'today') return null;
  return moods.length > 0 ? (
    <MoodSummary moods={moods} percent={percent} light={light} handleMoodPress={handleMoodPress} />
  ) : (
    <MoodPrompt percent={wholePercent} light={light} handleMoodPress={handleMoodPress} />
  );
}

const renderSleepAndComputerButtons = ({ sleep, ...day }: DrawnDay) =>
  !sleep?.missing && (
    <SleepAndComputerButtons
      sleep={sleep}
      computer={day.computer}
      goalTodos={day.goalTodos}
      date={day.date}
      percent={day.wholePercent}
      light={day.light}
      multiplier={day.multiplier}
      demo={day.demo}
      handleDayPress={day.handleDayPress}
      handleGoalPress={day.handleGoalPress}
      renderGoalCreateButton={day.renderGoalCreateButton}
    />
  );

const renderHeartStack = ({ heart, viewer, ...day }: DrawnDay) =>
  !!heart?.latest?.bpm && (
    <HeartStack
      heart={heart}
      hrv={day.hrv}
      maxHrv={day.maxHrv}
      mindfulness={day.mindfulness}
      username={viewer?.username}
      tall={(heart.max?.bpm ?? 0) > 150}
      title={day.title}
      date={day.date}
      percent={day.wholePercent}
      light={day.light}
      demo={day.demo}
      handleDayPress={day.handleDayPress}
    />
  );

const renderHeartAndMeditationButtons = (day: DrawnDay) => (
  <HeartAndMeditationButtons
    heart={day.heart}
    sleep={day.sleep}
    hrv={day.hrv}
    minHrv={day.minHrv}
    maxHrv={day.maxHrv}
    mindfulness={day.mindfulness}
    goalTodos={day.goalTodos}
    percent={day.wholePercent}
    light={day.light}
    handleDayPress={day.handleDayPress}
    handleGoalPress={day.handleGoalPress}
    renderGoalCreateButton={day.renderGoalCreateButton}
  />
);

const renderFoodAcross = ({ mealItems, dayStart, light, handleMealPress }: DrawnDay) =>
  mealItems[0]?.time &&
  mealItems.at(-1)?.time && (
    <FoodAcross items={mealItems} dayStart={dayStart} light={light} handleMealPress={handleMealPress} />
  );

const renderGlucoseStack = ({ bloodsugar, ketones, workoutsCount, date, wholePercent, handleDayPress }: DrawnDay) => (
  <GlucoseStack
    bloodsugar={bloodsugar}
    ketones={ketones}
    workoutsCount={workoutsCount}
    date={date}
    percent={wholePercent}
    handleDayPress={handleDayPress}
  />
);

const renderFitnessStack = ({ stepChunks, runs, bikes, gyms, date, light, handleWorkoutPress }: DrawnDay) => (
  <FitnessStack
    stepChunks={stepChunks}
    runs={runs}
    bikes={bikes}
    gyms={gyms}
    date={date}
    light={light}
    handleWorkoutPress={handleWorkoutPress}
  />
);

const renderStepsAndWorkoutButtons = (day: DrawnDay) => (
  <StepsAndWorkoutButtons
    steps={day.steps}
    runs={day.runs}
    bikes={day.bikes}
    gyms={day.gyms}
    workoutsCount={day.workoutsCount}
    runDistance={day.runDistance}
    bikeDistance={day.bikeDistance}
    goalTodos={day.goalTodos}
    viewer={day.viewer}
    title={day.title}
    percent={day.wholePercent}
    light={day.light}
    multiplier={day.multiplier}
    handleDayPress={day.handleDayPress}
    handleGoalPress={day.handleGoalPress}
    handleWorkoutPress={day.handleWorkoutPress}
    renderGoalCreateButton={day.renderGoalCreateButton}
  />
);

const renderFoodTotals = ({ meals = {}, percent, light, handleDayPress }: DrawnDay) => (
  <FoodTotals meals={meals} percent={percent} light={light} handleDayPress={handleDayPress} />
);

function renderWeightButtons({ weight, bodyfat, viewer, wholePercent, light, handleDayPress }: DrawnDay) {
  const units = viewer?.displayPreferences?.units;
  return (
    <WeightButtons
      weight={weight}
      bodyfat={bodyfat}
      viewer={viewer}
      metric={units === 'metric' || units === 'british'}
      percent={wholePercent}
      light={light}
      handleDayPress={handleDayPress}
    />
  );
}

const renderMusicTimeline = ({ songs, date }: DrawnDay) => <MusicTimeline songs={songs} date={date} />;

const renderMusicButton = ({ songs, artists, albumArt, wholePercent, light, multiplier }: DrawnDay) => (
  <MusicButton
    songs={songs}
    artists={artists}
    albumArt={albumArt}
    percent={wholePercent}
    light={light}
    multiplier={multiplier}
  />
);

const renderWeather = ({ weather, title, viewer, light }: DrawnDay) =>
  !!weather?.count && <DayWeather weather={weather} title={title} viewer={viewer} light={light} />;

/** The day from top to bottom. */
const rows: readonly Row[] = [
  { id: 'places', from: 15, draw: renderPlaces },
  { id: 'dayRuler', draw: renderRuler },
  { id: 'brainGraph', from: 15, draw: renderBrainGraph },
  { id: 'sleepAI', from: 10, isListed: ({ sleepAi }) => !!sleepAi?.duration, draw: renderSleepPrompt },
  { id: 'appRows', from: 15, isListed: ({ computer }) => !!computer, draw: renderApps },
  { id: 'mood', from: 30, draw: renderMoodButton },
  { id: 'sleepAndComputer', from: 25, draw: renderSleepAndComputerButtons },
  { id: 'heart', from: 10, draw: renderHeartStack },
  { id: 'heartAndMeditation', from: 30, draw: renderHeartAndMeditationButtons },
  { id: 'food', from: 50, draw: renderFoodAcross },
  { id: 'glucose', from: 40, draw: renderGlucoseStack },
  { id: 'fitness', from: 20, draw: renderFitnessStack },
  { id: 'dayRuler2', draw: renderRuler },
  { id: 'stepsAndWorkouts', from: 30, draw: renderStepsAndWorkoutButtons },
  { id: 'foodTotals', from: 50, isListed: ({ meals }) => (meals?.totals?.calories ?? 0) > 100, draw: renderFoodTotals },
  { id: 'weight', from: 30, draw: renderWeightButtons },
  { id: 'musicTimeline', from: 15, draw: renderMusicTimeline },
  { id: 'music', from: 30, draw: renderMusicButton },
  { id: 'weather', from: 50, draw: renderWeather },
];

/** Each row with what it draws now, which may be nothing. */
export const rowsOf = (day: DrawnDay) =>
  rows
    .filter(({ isListed }) => isListed?.(day) ?? true)
    .map(({ id, from = 0, draw }) => ({ id, content: day.percent >= from ? draw(day) : null }));
