import type { Routes } from '../http';

export const addCardRoutes: Routes = () => {};
