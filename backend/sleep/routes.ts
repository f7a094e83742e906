import type { Routes } from '../http';

export const addSleepRoutes: Routes = () => {};
