import type { Routes } from '../http';

export const addFeedRoutes: Routes = () => {};
