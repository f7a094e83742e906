import type { Routes } from '../http';

export const addPeopleRoutes: Routes = () => {};
