/*
 * Types what three screens are opened with; `Quiz` needs a `userId`.
 */
import type { CommonParams } from './commonParams';

export interface HealthRoutes {
  HealthScore: CommonParams & { demo?: boolean };
  Quiz: CommonParams & { userId: string; quiz?: string };
  Demo: CommonParams & { canGoBack?: boolean };
}
