import type { Routes } from '../http';

export const addPageRoutes: Routes = () => {};
