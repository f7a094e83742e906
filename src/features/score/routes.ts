/*
 * Maps two route names to screens loaded by dynamic import.
 */
import { defineRoutes } from '@/shared/navigation';

export const scoreRoutes = defineRoutes({
  HealthScore: { screen: () => import('./HealthScoreScreen') },
  Quiz: { screen: () => import('./quiz/QuizScreen') },
});
