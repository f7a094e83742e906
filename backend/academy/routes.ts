import type { Routes } from '../http';

export const addAcademyRoutes: Routes = () => {};
