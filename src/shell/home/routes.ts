import { defineRoutes } from '@/shared/navigation';

export const homeRoutes = defineRoutes({
  Home: { screen: () => import('./HomeScreen'), options: { gestureEnabled: false, animation: 'none' } },
});
