import { defineRoutes } from '@/shared/navigation';

export const dayRoutes = defineRoutes({
  Day: {
    screen: () => import('./DayScreen'),
    // A paged day takes the place of the one before it, as if the screen had stayed.
    options: ({ switching }) => ({ animation: switching ? 'none' : 'default' }),
  },
});
