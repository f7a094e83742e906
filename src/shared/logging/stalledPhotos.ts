/**
 * Together two minutes. They are counted in steps, because iOS suspends the app in the background: a single timeout would be
 * overdue as soon as the app resumes, but of several steps only one is.
 */
const STEP_MS = 5000;
const STEPS = 24;

/** Rejects the promises of the photos that have not arrived yet. */
const pending = new Set<(error: Error) => void>();
let timer: ReturnType<typeof setInterval> | undefined;

function restartTimer(): void {
  clearInterval(timer);
  if (!pending.size) return;
  let steps = 0;
  timer = setInterval(() => {
    steps += 1;
    if (steps < STEPS) return;
    for (const reject of pending) reject(new Error('The photo library has stalled'));
    pending.clear();
    clearInterval(timer);
  }, STEP_MS);
}

/**
 * Settles as `photo` does, but rejects if no photo at all has arrived for two minutes. iOS downloads photos that are only in
 * iCloud, and such a download may never end. There is no limit for each photo, because photos also wait for each other.
 */
export function rejectIfStalled<T>(photo: Promise<T>): Promise<T> {
  return new Promise<T>((resolve, reject) => {
    pending.add(reject);
    restartTimer();
    photo.then(resolve, reject).finally(() => {
      pending.delete(reject);
      restartTimer();
    });
  });
}
