import { DateTime, parseDateTime, parseDay } from '@/core/time';

const UPPER_T = 84;
const camel = new Map<string, string>();

/** Drops each "_" and raises the letter after it; day keys and ids pass unchanged. */
function keyOf(received: string): string {
  let key = camel.get(received);
  if (key === undefined) {
    key = received.includes('_') ? received.replace(/_+(.?)/g, (_, next: string) => next.toUpperCase()) : received;
    // Answers keyed by ids and days would fill the table without end.
    if (camel.size < 5000) camel.set(received, key);
  }
  return key;
}

/** The keys of one record, in order: the next record of a list nearly always has the same ones. */
interface Keys {
  received: string[];
  converted: string[];
}

function convertRecord(received: Record<string, unknown>, keys: Keys): Record<string, unknown> {
  const record: Record<string, unknown> = {};
  let cached = false;
  let i = 0;
  for (const name in received) {
    if (keys.received[i] !== name) {
      keys.received[i] = name;
      keys.converted[i] = keyOf(name);
    }
    const value = received[name];
    record[keys.converted[i] as string] =
      name === 'birthday' && typeof value === 'string' ? (parseDay(value) ?? null) : convert(value);
    if (name === 'cached' && value === true) cached = true;
    i++;
  }
  if (cached && record.loadedAt instanceof DateTime)
    record.age = Math.floor((Date.now() - record.loadedAt.valueOf()) / 1000);
  return record;
}

function convertList(received: unknown[]): unknown[] {
  const list = new Array<unknown>(received.length);
  const keys: Keys = { received: [], converted: [] };
  for (let i = 0; i < received.length; i++) list[i] = convert(received[i], keys);
  return list;
}

/** Turns what the back end sent into the app's records: times into date-times, keys into camelCase. */
export function convert(value: unknown, keys?: Keys): unknown {
  if (typeof value === 'string')
    return value.length >= 16 && value.charCodeAt(10) === UPPER_T ? (parseDateTime(value) ?? value) : value;
  if (typeof value !== 'object' || value === null || value instanceof DateTime) return value;
  if (Array.isArray(value)) return convertList(value);
  return convertRecord(value as Record<string, unknown>, keys ?? { received: [], converted: [] });
}
