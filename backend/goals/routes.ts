import type { Routes } from '../http';

export const addGoalRoutes: Routes = () => {};
