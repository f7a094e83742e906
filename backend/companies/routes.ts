import type { Routes } from '../http';

export const addCompanyRoutes: Routes = () => {};
