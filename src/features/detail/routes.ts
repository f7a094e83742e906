import { defineRoutes } from '@/shared/navigation';

export const detailRoutes = defineRoutes({
  Details: { screen: () => import('./DetailScreen') },
  Dodedodez: { screen: () => import('./composer/DodedodezScreen') },
  Report: { screen: () => import('./reports/ReportScreen') },
  WeeklyReport: { screen: () => import('./reports/WeeklyReportScreen') },
});
