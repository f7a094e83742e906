import { defineRoutes } from '@/shared/navigation';

export const dayRoutes = defineRoutes({
  Day: {
    screen: () => import('./DayScreen'),
    // The previous or next day replaces this one without an animation, as if the screen had stayed.
    options: ({ switching }) => ({ animation: switching ? 'none' : 'default' }),
  },
});
