/*
 * Collects what the stores hold about one day of one user into a single object. It reads
 * synchronously and requests nothing, so a day that wasn't loaded yields empty values and
 * `fetched: false`. Every lookup uses the owner's id and the day's key, and a few totals are
 * derived from the results.
 */
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import { PlacesStore } from '@/core/places/PlacesStore';
import { StepStore } from '@/core/steps/StepStore';
import type { Sport } from '@/core/tarrow/records';
import type { DayFood } from '@/core/tarrow/summaries';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import { type Guest, ownerOf } from './person';
import type { DayMainState } from './records';

/**
 * A workout without `meters` counts as 0, so distances of 5000 and undefined add up to 5000, and
 * no workouts give 0.
 */
const metersOf = (sports: readonly Sport[]) => sports.reduce((sum, { meters = 0 }) => sum + meters, 0);

/**
 * A meal is missing if its list is absent or empty: with two items for breakfast, an empty lunch
 * and no dinner, the result is 2.
 */
const countMissing = ({ breakfast, lunch, dinner }: Partial<DayFood>): number =>
  [breakfast, lunch, dinner].filter((items) => !items?.length).length;

export function buildDayMainState(day: DateTime, guest?: Guest): DayMainState {
  const date = day.dayKey();
  const today = now().dayKey();
  const userId = ownerOf(guest)?.id;
  const isToday = date === today;
  const runs = TarrowStore.getSportsByDay(userId, date, 'runs');
  const bikes = TarrowStore.getSportsByDay(userId, date, 'bikes');
  const gyms = TarrowStore.getSportsByDay(userId, date, 'gyms');
  const meals = TarrowStore.getFoodByDay(userId, date, PlacesStore.getVisitsByDay(userId, date, day, true));
  // `daysAgo` keeps its fraction: 15:00 today gives -15/24, or -0.625. Meals count as missing only
  // on past days, since today's may still come. Day keys such as 2024-03-05 sort as text in the
  // order of their dates, so `<` is enough for that.
  return {
    title: isToday ? 'Today' : day.format('MMMM DD'),
    isToday,
    daysAgo: now().startOf('day').diff(day, 'day', true),
    fetched: TarrowStore.getFetchedByDay(userId, date),
    isComplete: TarrowStore.hasCompleteDays(userId, [{ date }]),
    computer: TarrowStore.getComputerActivityByDay(userId, date),
    heart: TarrowStore.getHeartratesByDay(userId, date),
    hrv: TarrowStore.getHrvByDay(userId, date),
    restingHr: TarrowStore.getRestingHeartrateByDay(userId, date),
    weight: TarrowStore.getLatestWeightByDay(userId, date),
    bodyfat: TarrowStore.getLatestBodyfatByDay(userId, date),
    meals,
    mealsMissing: date < today ? countMissing(meals) : 0,
    quality: FoodAnalysis.getFoodQualityAnalysis(meals.food, meals.totals, 'day'),
    photos: TarrowStore.getPhotosByDay(userId, date),
    steps: TarrowStore.getStepsByDay(userId, date),
    stepChunks: StepStore.getChunkedStepsByDay(date, userId),
    runs,
    bikes,
    gyms,
    runDistance: metersOf(runs),
    bikeDistance: metersOf(bikes),
    workoutsCount: runs.length + bikes.length + gyms.length,
    mindfulness: TarrowStore.getMindfulnessByDay(userId, date),
    bloodsugar: TarrowStore.getBloodsugarByDay(userId, date),
    ketones: TarrowStore.getKetonesByDay(userId, date),
    weather: TarrowStore.getWeatherByDay(userId, date),
  };
}
