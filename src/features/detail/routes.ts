import { defineRoutes } from '@/shared/navigation';

export const detailRoutes = defineRoutes({
  Details: { screen: () => import('./DetailScreen') },
});
