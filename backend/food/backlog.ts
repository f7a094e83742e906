import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, daysFrom } from '../life';
import { foodOn } from './records';

/** How many days back food counts. Older food is no longer analysed. */
const REMEMBERED = 30;

/** How much of a member's food the nutrition team still has to analyse, and how long it took for the rest. */
export function analysisBacklogOf(backend: Backend, member: Person, origin: string) {
  const today = member.life.today();
  const food = daysFrom(addDays(today, -REMEMBERED), today)
    .flatMap((day) => foodOn(backend, member, day, origin))
    .filter(({ caption }) => caption !== 'Skipped');
  const tagged = food.filter(({ analyzed_by }) => analyzed_by);
  const waiting = food.filter(({ analyzed_by, calories }) => !analyzed_by && !calories);
  const byTeam = tagged.filter(({ analyzed_by }) => analyzed_by !== member.id);
  const counts = new Map<unknown, number>();
  for (const { analyzed_by } of byTeam) counts.set(analyzed_by, (counts.get(analyzed_by) ?? 0) + 1);
  const latest = Math.max(...waiting.map(({ created_time }) => Date.parse(created_time)));
  const seconds = byTeam.reduce((sum, { analysis_duration }) => sum + (Number(analysis_duration) || 0), 0);
  return {
    missing: waiting.length,
    tagged: tagged.length,
    timesince: waiting.length ? Math.max(1, Math.round((backend.now() - latest) / 1000)) : undefined,
    average_duration: byTeam.length ? seconds / byTeam.length : undefined,
    analyzers: [...counts].map(([analyst_id, count]) => ({ analyst_id, count })).sort((a, b) => b.count - a.count),
  };
}
