import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** In milliseconds. A workout that nobody ends would light the phone until it is empty. */
const LONGEST = 90 * 60_000;

const note = (refusal: unknown) => console.log('Keeping the phone awake:', refusal);
let count = 0;

/** The phone doesn't lock itself until the function that this gives is called, or that time is over. */
export function keepAwake(longest = LONGEST): () => void {
  // The phone knows each by its tag, and would let go of all that share one.
  const tag = `awake${count++}`;
  const held = activateKeepAwakeAsync(tag).catch(note);
  const letGo = () => {
    clearTimeout(timer);
    held.then(() => deactivateKeepAwake(tag)).catch(note);
  };
  const timer = setTimeout(letGo, longest);
  return letGo;
}
