import { DateTime, parseDateTime, parseDay } from '@/core/time';

const UPPER_T = 84;
const camelCaseKeys = new Map<string, string>();

/** Converts snake_case to camelCase. Ids and dates that serve as keys contain no "_", and stay as they are. */
function toCamelCase(received: string): string {
  let key = camelCaseKeys.get(received);
  if (key === undefined) {
    key = received.includes('_') ? received.replace(/_+(.?)/g, (_, next: string) => next.toUpperCase()) : received;
    // Ids and dates also occur as keys, and would let the map grow forever.
    if (camelCaseKeys.size < 5000) camelCaseKeys.set(received, key);
  }
  return key;
}

/** The keys whose values are times. Under any other key, a text that looks like a time was typed by a user. */
const TIME_KEYS = /(^|_)(times?|date|start|end|latest|seen|expires|at)$|Time$/;

/**
 * Remembers the keys of the last object at one place of a response, and their conversions. The next object there, such as
 * the next item of a list, nearly always has the same keys in the same order.
 */
class Shape {
  readonly received: string[] = [];
  readonly converted: string[] = [];
  readonly isTime: boolean[] = [];
  private readonly inner: Shape[] = [];

  /** The shape of the value under the key with this index. */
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
      shape.converted[i] = toCamelCase(name);
      shape.isTime[i] = TIME_KEYS.test(name);
    }
    const value = received[name];
    const isTime = shape.isTime[i];
    let converted = value;
    if (typeof value === 'string') {
      if (isTime) converted = convertText(value);
      else if (name === 'birthday') converted = parseDay(value) ?? null;
    } else if (typeof value === 'object' && value !== null) converted = convertResponse(value, shape.within(i), isTime);
    else if (name === 'cached' && value === true) cached = true;
    record[shape.converted[i] as string] = converted;
    i++;
  }
  if (cached && record.loadedAt instanceof DateTime)
    record.age = Math.floor((Date.now() - record.loadedAt.valueOf()) / 1000);
  // Some languages serialize an empty list as "{}". Code that expects an object can read an empty list just as well.
  return i ? record : [];
}

const convertText = (text: string): unknown =>
  text.length >= 16 && text.charCodeAt(10) === UPPER_T ? (parseDateTime(text) ?? text) : text;

/** Converts parsed JSON to the app's records: keys to camelCase, and times to `DateTime`. */
export function convertResponse(value: unknown, shape = new Shape(), isTime = false): unknown {
  if (typeof value === 'string') return isTime ? convertText(value) : value;
  if (typeof value !== 'object' || value === null || value instanceof DateTime) return value;
  if (!Array.isArray(value)) return convertRecord(value as Record<string, unknown>, shape);
  // A null in a list of objects has no meaning, and would crash the code that reads them. In a list of numbers it stands
  // for a missing value, and stays.
  const hasGaps = value.includes(null) && value.every((item) => typeof item === 'object');
  const items = hasGaps ? value.filter((item) => item !== null) : value;
  const list = new Array<unknown>(items.length);
  for (let i = 0; i < list.length; i++) list[i] = convertResponse(items[i], shape, isTime);
  return list;
}
