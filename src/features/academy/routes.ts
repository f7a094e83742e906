/*
 * Ties the route names of the academy to their screens. Each screen sits behind a dynamic import,
 * so its module is loaded only when the function is called. A module listed here must therefore
 * have its screen as the default export.
 */
import { defineRoutes } from '@/shared/navigation';

export const academyRoutes = defineRoutes({
  Academy: { screen: () => import('./AcademyScreen') },
  Chapter: { screen: () => import('./chapter/ChapterScreen') },
  Content: { screen: () => import('./content/ContentScreen'), options: { fullScreenGestureEnabled: false } },
  Guides: { screen: () => import('./guides/GuidesScreen') },
  Insight: { screen: () => import('./insight/InsightScreen') },
  Insights: { screen: () => import('./insight/InsightsScreen') },
  Labs: { screen: () => import('./labs/LabsScreen') },
  LabsBenefit: { screen: () => import('./labs/LabsBenefitScreen') },
  LabsHabit: { screen: () => import('./labs/LabsHabitScreen') },
  LabsExperiment: { screen: () => import('./experiment/ExperimentScreen') },
  LabsStartExperiment: { screen: () => import('./labs/LabsStartExperimentScreen') },
});
