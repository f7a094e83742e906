import type { Routes } from '../http';

export const addMusicRoutes: Routes = () => {};
