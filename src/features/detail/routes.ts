import { defineRoutes } from '@/shared/navigation';

/** The press, the layouts and the screen are a step each: in one, they would hold up the next press for too long. */
async function readDetailScreen() {
  await new Promise((done) => setTimeout(done));
  const { CardComponent } = await import('@/features/cards/entries/card');
  const { detailScreenWith } = await import('./DetailScreen');
  return { default: detailScreenWith(CardComponent) };
}

export const detailRoutes = defineRoutes({
  Details: { screen: readDetailScreen },
  // Its elements are dragged, also from left to right.
  Dodedodez: { screen: () => import('./composer/DodedodezScreen'), options: { gestureEnabled: false } },
  Report: { screen: () => import('./reports/ReportScreen') },
  WeeklyReport: { screen: () => import('./reports/WeeklyReportScreen') },
});
