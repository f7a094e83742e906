type Listener = () => boolean;

const listeners: Listener[] = [];
/** Alerts cover everything else. So their listeners are called first, even if another listener was added later. */
const alerts: Listener[] = [];

/** Calls the latest listener first, until one returns true. Returns whether one did. */
export const pressBack = (): boolean => [...listeners, ...alerts].reverse().some((listener) => listener());

/**
 * Browsers report their Back button only after they have gone back in the history. So the app adds a history entry above
 * the one in which it was opened. When the user goes back from the added entry, the app closes its top screen or panel, and
 * adds the entry again.
 *
 * The state of an added entry contains its depth under this key: how many entries it is above the one in which the app was
 * opened.
 */
const DEPTH_KEY = 'quorvelHeight';
const depthIn = (state: unknown): number => Number(Object(state)[DEPTH_KEY] ?? 0);
let depth = 0;
/** The length of the browser's history when the app last added an entry. */
let knownLength = 0;

function pushEntry(): void {
  depth += 1;
  history.pushState({ [DEPTH_KEY]: depth }, '');
  knownLength = history.length;
}

/**
 * Adds the first entry only after a press or a key. The browser's Back button skips entries that a page has added before
 * that.
 */
function handlePress(): void {
  if (depth === 0) pushEntry();
}

/**
 * Escape closes the top screen or panel, like the Back button, but never leaves the app. Any other key counts as a press,
 * after which the app may add its first history entry.
 */
function handleKey(event: KeyboardEvent): void {
  // While the user types with an input method, as for Chinese, Escape only closes its suggestions.
  const composing = event.isComposing || event.keyCode === 229;
  if (event.key !== 'Escape') handlePress();
  else if (!composing && pressBack()) event.preventDefault();
}

function handleHistory({ state }: PopStateEvent): void {
  const place = depthIn(state);
  // The user has pressed the browser's Forward button. A closed screen is not opened again.
  if (place >= depth) depth = place;
  else {
    depth = place && depth - 1;
    if (pressBack()) pushEntry();
    else history.go(-depth - 1);
  }
}

/**
 * Call this when an iframe has navigated to another page, which adds an entry to the browser's history. The browser's Back
 * button would then navigate the iframe back, often where the user can't see it. So the app adds an entry of its own above
 * that of the iframe.
 */
export function pushEntryAboveIframe(): void {
  // If the history has not grown, the iframe has added no entry. But a full history has 50 entries and never grows, so its
  // length says nothing.
  if (history.length === knownLength && knownLength < 50) return;
  depth += 1;
  pushEntry();
}

function watch(): void {
  depth = depthIn(history.state);
  knownLength = history.length;
  // React Native's text fields stop the propagation of their key events. So this listens in the capture phase, which comes
  // before.
  window.addEventListener('keydown', handleKey, true);
  window.addEventListener('click', handlePress, true);
  window.addEventListener('popstate', handleHistory);
}

const addListenerTo = (target: Listener[]) => (listener: Listener) => {
  if (!watching) watch();
  watching = true;
  target.push(listener);
  return () => {
    const index = target.indexOf(listener);
    if (index >= 0) target.splice(index, 1);
  };
};
let watching = false;

/**
 * Calls the listener when the user presses Back or Escape, unless a later listener has returned true. Returns an
 * unsubscribe function.
 */
export const onBackPress = addListenerTo(listeners);
export const onBackPressInAlert = addListenerTo(alerts);
