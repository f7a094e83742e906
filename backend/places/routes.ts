import type { Routes } from '../http';

export const addPlacesRoutes: Routes = () => {};
