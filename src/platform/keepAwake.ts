import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** In ms. Without this limit, the screen would stay on until the battery is empty if the user forgets to end a workout. */
const MAX_DURATION = 90 * 60_000;

const logError = (error: unknown) => console.log('Keeping the phone awake:', error);
let count = 0;

/** Keeps the phone from locking itself until the returned function is called, or `maxDuration` is over. */
export function keepAwake(maxDuration = MAX_DURATION): () => void {
  // Each call gets a tag of its own, because deactivating a tag ends all calls that share it.
  const tag = `awake${count++}`;
  const activation = activateKeepAwakeAsync(tag).catch(logError);
  const release = () => {
    clearTimeout(timer);
    activation.then(() => deactivateKeepAwake(tag)).catch(logError);
  };
  const timer = setTimeout(release, maxDuration);
  return release;
}
