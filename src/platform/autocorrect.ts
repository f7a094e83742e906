import { useRef } from 'react';
import { TextInput } from 'react-native';
import { inBrowser, isIos } from './os';

/**
 * iOS corrects the last word of a text field only when the field loses focus. If the user types a text and presses "Save",
 * the app gets the press first, and the corrected text after it. A handler that ran at once would store the uncorrected
 * word. The corrected text would then appear in the field again, and be stored a second time.
 *
 * So the handler runs a moment after the press. By then, the corrected text has caused a re-render, and the handler of the
 * latest render is called.
 */
const isCorrectedLate = isIos && !inBrowser;

/**
 * In ms. How long the handler waits for the correction after the "Done" key. This key blurs the field by itself, so the
 * wait is short.
 */
const AFTER_DONE = 40;
/**
 * In ms. How long the handler waits after the press of a button. A press does not blur the field, so the app has to do that
 * first.
 */
const AFTER_BUTTON = 100;

/** Whether the focused field is autocorrected. Fields for numbers, addresses and passwords are not. */
let isAutocorrected = false;

export const trackFocusedInput = (autoCorrect = true): void => {
  isAutocorrected = autoCorrect;
};

type Handler<E> = ((event: E) => void) | undefined;

/**
 * Returns a handler that waits for the correction before it calls `run`. `getDelay` returns for how many milliseconds, or
 * undefined if there is nothing to correct.
 */
function useDelayedHandler<E>(run: Handler<E>, getDelay: () => number | undefined): Handler<E> {
  const latest = useRef(run);
  latest.current = run;
  const isDelayed = useRef(false);
  if (!isCorrectedLate || !run) return run;
  return (event) => {
    // Ignores the second tap of a double tap.
    if (isDelayed.current) return;
    const ms = getDelay();
    if (!ms) return run(event);
    isDelayed.current = true;
    setTimeout(() => {
      isDelayed.current = false;
      latest.current?.(event);
    }, ms);
  };
}

export const useSubmitAfterAutocorrect = <E>(run: Handler<E>, autoCorrect = true): Handler<E> =>
  useDelayedHandler(run, () => (autoCorrect ? AFTER_DONE : undefined));

/** `keepsKeyboard`: whether the user continues to type after the press. */
export const usePressAfterAutocorrect = <E>(run: Handler<E>, keepsKeyboard = false): Handler<E> =>
  useDelayedHandler(run, () => {
    const field = isAutocorrected && TextInput.State.currentlyFocusedInput();
    if (!field) return undefined;
    field.blur();
    // Focusing the field again at once keeps the keyboard open.
    if (keepsKeyboard) field.focus();
    return AFTER_BUTTON;
  });
