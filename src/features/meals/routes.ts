import { defineRoutes } from '@/shared/navigation';

export const mealRoutes = defineRoutes({
  Meal: {
    screen: () => import('./MealScreen'),
    // The meal before or after takes this one's place, as if the screen had stayed.
    options: ({ switching }) => ({ animation: switching ? 'none' : 'default' }),
  },
  Nutritionist: { screen: () => import('./queue/NutritionistScreen') },
});
