import { defineRoutes } from '@/shared/navigation';

export const academyRoutes = defineRoutes({
  Content: { screen: () => import('./content/ContentScreen') },
});
