/*
 * Checks that three memoized analytics components render once when they are drawn again with equal
 * props. `draw` creates a new element on each call, so only the props can keep a component from
 * rendering.
 */
import type { ReactElement } from 'react';
import { now } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { countPropReads, expectRenderedOnce } from '@/testing/steady';
import { FoodStreak } from './food/FoodStreak';
import { AnalyticsFoodFiber } from './food/nutrients';
import { WeightForecastChart } from './parts/WeightForecastChart';

const press = () => undefined;
const list = countPropReads([{ id: '1', score: 20, percent: 40, date: '2026-03-04', items: [] }]);
/**
 * Created once, outside `draw`, because calling `now()` for each drawing would give the chart
 * different props.
 */
const frame = { startTime: now(), endTime: now().add(1, 'day'), min: { pounds: 180 }, max: { pounds: 182 } };

// Loaded beforehand, because a picture re-renders once its drawing has loaded.
beforeAll(() => loadDrawing('meals/divider.png'));

test.each<[string, () => ReactElement]>([
  ['a streak', () => <FoodStreak foodStreaks={list} handleDayPress={press} />],
  ['a histogram', () => <AnalyticsFoodFiber bucketed={list} />],
  ['weights', () => <WeightForecastChart {...frame} past={list} viewer={null} />],
])('%s does not re-render while its props are equal', (_, draw) => expectRenderedOnce(draw));
