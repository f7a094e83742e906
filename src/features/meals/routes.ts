import { defineRoutes } from '@/shared/navigation';

export const mealRoutes = defineRoutes({
  Meal: {
    screen: () => import('./MealScreen'),
    // The previous or next meal replaces this one without an animation, as if the screen had stayed.
    options: ({ switching }) => ({ animation: switching ? 'none' : 'default' }),
  },
  Nutritionist: { screen: () => import('./queue/NutritionistScreen') },
});
