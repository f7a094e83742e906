import type { Routes } from '../http';

export const addCoachRoutes: Routes = () => {};
