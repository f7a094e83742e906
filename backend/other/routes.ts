import type { Routes } from '../http';

export const addOtherRoutes: Routes = () => {};
