import { defineRoutes } from '@/shared/navigation';

export const homeRoutes = defineRoutes({
  Home: {
    // The first screen of nearly every start comes with the app itself, and not as a file of its own.
    screen: async () => require('./HomeScreen') as typeof import('./HomeScreen'),
    options: { gestureEnabled: false, animation: 'none' },
  },
});
