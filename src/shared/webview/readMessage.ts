/** What a page has to say: nothing for a short text or for broken JSON. */
export function readMessage(data: unknown): unknown {
  if (typeof data !== 'string' || data.length <= 5) return undefined;
  if (!data.startsWith('{')) return data;
  try {
    return JSON.parse(data);
  } catch {
    return undefined;
  }
}
