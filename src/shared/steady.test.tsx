/*
 * Guards several shared render helpers against needless re-rendering. Each row draws one element
 * from data wrapped by `countPropReads`, and `expectRenderedOnce` receives the draw function
 * itself, so that it can do the drawing.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { loadDrawing } from '@/pictures';
import { countPropReads, expectRenderedOnce } from '@/testing/steady';
import { FoodAnalyticsSections as Food } from './food';
import { GoalHelpers } from './goals';
import { InsightRenderHelpers } from './insights';

/**
 * The handler and the data below are created once, outside the draw functions. Created inside
 * them, they would be new references on each draw, and unchanged data could look changed.
 */
const press = () => undefined;
const goal = countPropReads({ id: '1', goalType: 'steps' as const, metadata: { goalValue: 70_000 } });
const insight = countPropReads({ id: '1', opened: true, title: 'Sleep more' });
const list = countPropReads([{ id: '1', key: 'oats', score: 20, percent: 40, date: '2026-03-04', items: [] }]);

// Loaded beforehand, because a picture re-renders when it has loaded.
beforeAll(() => Promise.all([loadDrawing('meals/divider.png'), loadDrawing('insights/patch.png')]));

test.each<[string, () => ReactElement]>([
  ['a goal', () => GoalHelpers.renderGoal(goal, null, press)],
  ['the background of an insight', () => InsightRenderHelpers.renderInsightBackground(insight)],
  ['an insight', () => <View>{InsightRenderHelpers.renderInsight(insight)}</View>],
  ['frequent meals', () => <Food.AnalyticsFoodRepeat meals={list} />],
])('%s does not re-render while its data stay the same', (_, draw) => expectRenderedOnce(draw));
