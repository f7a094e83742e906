import { defineRoutes } from '@/shared/navigation';

export const homeRoutes = defineRoutes({
  Home: {
    // Bundled with the app itself, not loaded as a chunk of its own, because nearly every start opens it first.
    screen: async () => require('./HomeScreen') as typeof import('./HomeScreen'),
    options: { gestureEnabled: false, animation: 'none' },
  },
});
