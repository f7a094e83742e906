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

/** The names under which answers hold times. Whatever else reads like a time is text that somebody typed. */
const TIMED = /(^|_)(times?|date|start|end|latest|seen|expires|at)$|Time$/;

/**
 * What one place of an answer looked like before: the keys of its record, in order, and the same for
 * what lies within. The next record there nearly always has the same ones.
 */
class Shape {
  readonly received: string[] = [];
  readonly converted: string[] = [];
  readonly timed: boolean[] = [];
  private readonly inner: Shape[] = [];

  /** Of the value under the key at this index. */
  within(index: number): Shape {
    let shape = this.inner[index];
    if (!shape) {
      shape = new Shape();
      this.inner[index] = shape;
    }
    return shape;
  }
}

function convertRecord(received: Record<string, unknown>, shape: Shape): object {
  const record: Record<string, unknown> = {};
  let cached = false;
  let i = 0;
  for (const name in received) {
    if (shape.received[i] !== name) {
      shape.received[i] = name;
      shape.converted[i] = keyOf(name);
      shape.timed[i] = TIMED.test(name);
    }
    const value = received[name];
    const timed = shape.timed[i];
    let converted = value;
    if (typeof value === 'string') {
      if (timed) converted = convertText(value);
      else if (name === 'birthday') converted = parseDay(value) ?? null;
    } else if (typeof value === 'object' && value !== null) converted = convert(value, shape.within(i), timed);
    else if (name === 'cached' && value === true) cached = true;
    record[shape.converted[i] as string] = converted;
    i++;
  }
  if (cached && record.loadedAt instanceof DateTime)
    record.age = Math.floor((Date.now() - record.loadedAt.valueOf()) / 1000);
  // Some languages write an empty list as "{}". Whoever expects a record finds an empty list just as empty.
  return i ? record : [];
}

const convertText = (text: string): unknown =>
  text.length >= 16 && text.charCodeAt(10) === UPPER_T ? (parseDateTime(text) ?? text) : text;

/** Turns what the back end sent into the app's records: times into date-times, keys into camelCase. */
export function convert(value: unknown, shape = new Shape(), timed = false): unknown {
  if (typeof value === 'string') return timed ? convertText(value) : value;
  if (typeof value !== 'object' || value === null || value instanceof DateTime) return value;
  if (!Array.isArray(value)) return convertRecord(value as Record<string, unknown>, shape);
  // A null among records tells nothing, and would break whoever reads them. Among numbers it keeps a place.
  const hasGaps = value.includes(null) && value.every((item) => typeof item === 'object');
  const items = hasGaps ? value.filter((item) => item !== null) : value;
  const list = new Array<unknown>(items.length);
  for (let i = 0; i < list.length; i++) list[i] = convert(items[i], shape, timed);
  return list;
}
