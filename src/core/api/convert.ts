import { DateTime, parseDateTime, parseDay } from '@/core/time';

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

function convertRecord(received: Record<string, unknown>): Record<string, unknown> {
  const record: Record<string, unknown> = {};
  for (const name in received) {
    const value = received[name];
    const converted = name === 'birthday' && typeof value === 'string' ? (parseDay(value) ?? value) : convert(value);
    const key = keyOf(name);
    if (key === '__proto__')
      Object.defineProperty(record, key, { value: converted, enumerable: true, configurable: true, writable: true });
    else record[key] = converted;
  }
  if (received.cached === true && record.loadedAt instanceof DateTime)
    record.age = Math.floor((Date.now() - record.loadedAt.valueOf()) / 1000);
  return record;
}

/** Turns what the back end sent into the app's records: times into date-times, keys into camelCase. */
export function convert(value: unknown): unknown {
  if (typeof value === 'string')
    return value.length >= 16 && value.charCodeAt(10) === 84 ? (parseDateTime(value) ?? value) : value;
  if (typeof value !== 'object' || value === null || value instanceof DateTime) return value;
  if (Array.isArray(value)) {
    const list = new Array<unknown>(value.length);
    for (let i = 0; i < value.length; i++) list[i] = convert(value[i]);
    return list;
  }
  return convertRecord(value as Record<string, unknown>);
}
