type Listener = () => boolean;

const listeners: Listener[] = [];
/** Alerts lie over all that the app draws, whatever opened last. */
const alerts: Listener[] = [];

/** The listener that came last is asked first; one that answers true has consumed the press. */
export const pressBack = (): boolean => [...listeners, ...alerts].reverse().some((listener) => listener());

/**
 * A browser tells of its Back button only when it has gone back already. So the app stands one entry above the one
 * that it was opened in: going back from there closes what is on top, and then the app steps up again.
 */
const HEIGHT = 'quorvelHeight';
const heightIn = (state: unknown): number => Number(Object(state)[HEIGHT] ?? 0);
let height = 0;
/** How many entries the browser's history had when the app last stepped up. */
let known = 0;

function stepUp(): void {
  height += 1;
  history.pushState({ [HEIGHT]: height }, '');
  known = history.length;
}

/** Browsers pass over entries that a page makes before anybody has pressed anything on it. */
function handlePress(): void {
  if (height === 0) stepUp();
}

/** A browser has no back button of the device; Escape stands for it, and so does its own Back button. */
function handleKey(event: KeyboardEvent): void {
  // An input method closes its list with Escape.
  const composing = event.isComposing || event.keyCode === 229;
  if (event.key !== 'Escape') handlePress();
  else if (!composing && pressBack()) event.preventDefault();
}

function handleHistory({ state }: PopStateEvent): void {
  const place = heightIn(state);
  // The Forward button has nothing to open again.
  if (place >= height) height = place;
  else {
    height = place && height - 1;
    if (pressBack()) stepUp();
    else history.go(-height - 1);
  }
}

/**
 * A frame's page has led to another, which is an entry of its own in the browser's history. The next press on Back
 * would go back there, unseen as often as not, so the app steps above it.
 */
export function stepOverFrame(): void {
  // A full history stays as long as it is.
  if (history.length === known && known < 50) return;
  height += 1;
  stepUp();
}

function watch(): void {
  height = heightIn(history.state);
  known = history.length;
  // React Native's text fields keep their keys from the rest of the page: this comes before them.
  window.addEventListener('keydown', handleKey, true);
  window.addEventListener('click', handlePress, true);
  window.addEventListener('popstate', handleHistory);
}

const listenIn = (asked: Listener[]) => (listener: Listener) => {
  if (!watching) watch();
  watching = true;
  asked.push(listener);
  return () => {
    const index = asked.indexOf(listener);
    if (index >= 0) asked.splice(index, 1);
  };
};
let watching = false;

/** Gives back the way to stop listening. */
export const onBackPress = listenIn(listeners);
export const onBackPressInAlert = listenIn(alerts);
