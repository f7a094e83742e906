import type { Routes } from '../http';

export const addFoodRoutes: Routes = () => {};
