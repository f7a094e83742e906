import { type DateTime, now } from '@/core/time';
import { useStores } from './useStores';

const NOTHING_ELSE = [] as const;
const today = (): DateTime => now().startOf('day');

/** The first instant of today. A part that calls it is drawn anew on the next day, also where nothing else changes. */
export const useToday = (): DateTime => useStores(NOTHING_ELSE, today, []);
