// Requests run on when their day is left: who comes back to it must not send them again.
const running = new Set<string>();

/** Does nothing while what was begun under the same key is still running. */
export async function once(key: string, run: () => Promise<void>): Promise<void> {
  if (running.has(key)) return;
  running.add(key);
  try {
    await run();
  } finally {
    running.delete(key);
  }
}
