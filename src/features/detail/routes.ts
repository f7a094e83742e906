import { defineRoutes } from '@/shared/navigation';

/**
 * Handling the press, loading the cards and loading the screen are three separate steps. As one step they would block the
 * JavaScript thread, and delay the next press.
 */
async function readDetailScreen() {
  await new Promise((done) => setTimeout(done));
  const { CardComponent } = await import('@/features/cards/entries/card');
  const { detailScreenWith } = await import('./DetailScreen');
  return { default: detailScreenWith(CardComponent) };
}

export const detailRoutes = defineRoutes({
  Details: { screen: readDetailScreen },
  // The swipe for going back is disabled, because the user drags elements with the same gesture.
  Dodedodez: { screen: () => import('./composer/DodedodezScreen'), options: { gestureEnabled: false } },
  Report: { screen: () => import('./reports/ReportScreen') },
  WeeklyReport: { screen: () => import('./reports/WeeklyReportScreen') },
});
