import type { Routes } from '../http';

export const addMoodRoutes: Routes = () => {};
