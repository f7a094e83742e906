import { type ReactNode, useEffect } from 'react';
import { memoizePerSession } from '@/core/api';
import { now } from '@/core/time';
import { AnalyticsParts } from '@/shared/analytics';
import { allSuccessful, useRequest } from '@/shared/hooks/useRequest';
import { fetchFood } from '@/shared/logging';
import { LoadFailure } from '@/shared/ui';

/** The section itself fetches this number of days. */
export const DAYS_TO_GET_FOOD = 30;

/** How many days of food were loaded since the sign-in, by user. */
const getLoadedDays = memoizePerSession(() => new Map<string, number>());

const fetchDays = (userId: string, from: number, to: number) =>
  fetchFood(userId, now().subtract(from, 'days'), now().subtract(to, 'days'), false);

function fetchOlderDays(userId: string, days: number): Promise<boolean> {
  if (days <= 180) return fetchDays(userId, DAYS_TO_GET_FOOD + days, DAYS_TO_GET_FOOD);
  // A year of meals is too much for one response.
  return allSuccessful([
    fetchDays(userId, 365, 275),
    fetchDays(userId, 275, 185),
    fetchDays(userId, 185, DAYS_TO_GET_FOOD),
  ]);
}

interface Props {
  userId: string;
  days: number;
  children: ReactNode;
}

/**
 * Fetches the older days of a longer period. Without them, the totals in `children` would be too low. Mount it again for
 * another period.
 */
export function FoodPeriod({ userId, days, children }: Props) {
  const isLoaded = () => (getLoadedDays().get(userId) ?? DAYS_TO_GET_FOOD) >= days;
  const request = useRequest(async () => {
    const isSuccessful = await fetchOlderDays(userId, days);
    if (isSuccessful && !isLoaded()) getLoadedDays().set(userId, days);
    return isSuccessful;
  });
  const { refetch } = request;
  useEffect(() => {
    if (days > DAYS_TO_GET_FOOD) refetch();
  }, [days, refetch]);

  if (isLoaded()) return children;
  return request.isError ? <LoadFailure {...request} /> : <AnalyticsParts.Loading />;
}
