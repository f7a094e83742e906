import type { Opened } from './opened';

export interface HealthRoutes {
  HealthScore: Opened & { demo?: boolean };
  Quiz: Opened & { userId: string; quiz?: string };
  Demo: Opened & { canGoBack?: boolean };
}
