import { useRef } from 'react';
import { TextInput } from 'react-native';
import { inBrowser, isIos } from './os';

/**
 * iOS corrects the last word of a text field only when the field loses focus. The app gets the corrected text after the
 * press that has ended the typing. A handler that stored the text at once would store the uncorrected word. The corrected
 * text would then appear in the field again, and be stored a second time.
 *
 * So handlers are called only after the correction has arrived. By then there may have been another render, whose handler
 * knows the corrected text.
 */
const isCorrectedLate = isIos && !inBrowser;

/** In ms. The "Done" key blurs the field by itself, and the correction follows at once. */
const AFTER_DONE = 40;
/** In ms. A button does not blur the field. It has to be blurred by code, which takes a moment. */
const AFTER_BUTTON = 100;

/** Whether the focused field is autocorrected. Fields for numbers, addresses and passwords are not. */
let isAutocorrected = false;

export const trackFocusedInput = (autoCorrect = true): void => {
  isAutocorrected = autoCorrect;
};

type Handler<E> = ((event: E) => void) | undefined;

/** `getDelay` returns the milliseconds until the correction has arrived, or undefined if there can't be one. */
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
