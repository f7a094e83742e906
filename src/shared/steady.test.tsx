import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { now } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { FoodAnalyticsSections as Food } from './food';
import { GoalHelpers } from './goals';
import { InsightRenderHelpers } from './insights';
import { WeightForecastChart } from './weight';

let reads = 0;
/** Counts how often a component looks into what it is given, which it does whenever it is drawn. */
const watched = <T extends object>(record: T): T =>
  new Proxy(record, {
    get(target, key) {
      reads++;
      return Reflect.get(target, key);
    },
  });

const press = () => undefined;
const goal = watched({ id: '1', goalType: 'steps' as const, metadata: { goalValue: 70_000 } });
const insight = watched({ id: '1', opened: true, title: 'Sleep more' });
const list = watched([{ id: '1', key: 'oats', score: 20, percent: 40, date: '2026-03-04', items: [] }]);
const frame = { startTime: now(), endTime: now().add(1, 'day'), min: { pounds: 180 }, max: { pounds: 182 } };

// Loaded beforehand: a picture that arrives draws itself.
beforeAll(() => Promise.all([loadDrawing('meals/divider.png'), loadDrawing('insights/patch.png')]));

test.each<[string, () => ReactElement]>([
  ['a goal', () => GoalHelpers.renderGoal(goal, null, press)],
  ['the ground of an insight', () => InsightRenderHelpers.renderInsightBackground(insight)],
  ['an insight', () => <View>{InsightRenderHelpers.renderInsight(insight)}</View>],
  ['a streak', () => <Food.FoodStreak foodStreaks={list} handleDayPress={press} />],
  ['a histogram', () => <Food.AnalyticsFoodFiber bucketed={list} />],
  ['frequent meals', () => <Food.AnalyticsFoodRepeat meals={list} />],
  ['restaurants', () => <Food.AnalyticsRestaurants restaurants={list} navigate={press} />],
  ['weights', () => <WeightForecastChart {...frame} past={list} viewer={null} />],
])('%s is not drawn again while nothing about it changes', (_, draw) => {
  render(draw());
  const first = reads;
  expect(first).toBeGreaterThan(0);
  const again = draw();
  reads = 0;
  screen.rerender(again);
  expect(reads).toBe(0);
});
