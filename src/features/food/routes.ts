/*
 * Maps the names of the food screens to functions that import each screen's module when called.
 */
import { defineRoutes } from '@/shared/navigation';

export const foodRoutes = defineRoutes({
  Food: { screen: () => import('./overview/FoodScreen') },
  FoodBatch: { screen: () => import('./batch/FoodBatchScreen') },
  Camera: { screen: () => import('./camera/CameraScreen') },
});
