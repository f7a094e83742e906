import { useRef } from 'react';
import { TextInput } from 'react-native';
import { inBrowser, isIos } from './os';

/**
 * An iPhone corrects the last word of a text only as its field loses the focus, and tells of that after the press that
 * has ended the typing. What stores the text at once would store the slip, and the corrected word would stand in the
 * field again, to be stored a second time. So the press waits for the correction, and runs the handler that knows of it.
 */
const correctsLate = isIos && !inBrowser;

/** "Done" takes the focus away by itself, and the correction follows at once. */
const AFTER_DONE = 40;
/** A button leaves the focus where it is. The phone has to be told to take it away, which needs a moment. */
const AFTER_BUTTON = 100;

/** Whether words are corrected in the field that has the focus: not where a number, an address or a password goes. */
let correcting = false;

export const trackFocusedInput = (autoCorrect = true): void => {
  correcting = autoCorrect;
};

type Handler<E> = ((event: E) => void) | undefined;

/** `wait` gives the milliseconds until the correction is there, or nothing if none can come. */
function useWaiting<E>(run: Handler<E>, wait: () => number | undefined): Handler<E> {
  const latest = useRef(run);
  latest.current = run;
  const waiting = useRef(false);
  if (!correctsLate || !run) return run;
  return (event) => {
    // The second tap of a double tap.
    if (waiting.current) return;
    const ms = wait();
    if (!ms) return run(event);
    waiting.current = true;
    setTimeout(() => {
      waiting.current = false;
      latest.current?.(event);
    }, ms);
  };
}

export const useSubmitAfterAutocorrect = <E>(run: Handler<E>, autoCorrect = true): Handler<E> =>
  useWaiting(run, () => (autoCorrect ? AFTER_DONE : undefined));

/** `keepsKeyboard`: the person goes on typing after the press. */
export const usePressAfterAutocorrect = <E>(run: Handler<E>, keepsKeyboard = false): Handler<E> =>
  useWaiting(run, () => {
    const field = correcting && TextInput.State.currentlyFocusedInput();
    if (!field) return undefined;
    field.blur();
    // At once, so that the keyboard has no time to go.
    if (keepsKeyboard) field.focus();
    return AFTER_BUTTON;
  });
