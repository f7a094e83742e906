import { type DateTime, now } from '@/core/time';
import { useStores } from './useStores';

const NOTHING_ELSE = [] as const;
const today = (): DateTime => now().startOf('day');

/** Returns the start of today, and re-renders the component when a new day begins. */
export const useToday = (): DateTime => useStores(NOTHING_ELSE, today, []);
