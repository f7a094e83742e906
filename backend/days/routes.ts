import type { Routes } from '../http';

export const addDayRoutes: Routes = () => {};
