type Listener = () => boolean;

const listeners: Listener[] = [];
/** Alerts are above everything else, so their listeners come first, whatever opened last. */
const alerts: Listener[] = [];

/** Calls the latest listener first, until one returns true. Returns whether one did. */
export const pressBack = (): boolean => [...listeners, ...alerts].reverse().some((listener) => listener());

/**
 * Browsers report their Back button only after they have gone back. So the app adds a history entry above the one that it
 * was opened in. Going back from there closes what is on top, and then the app adds the entry again.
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

/** The Back button skips history entries that a page has added before the user pressed anything on it. */
function handlePress(): void {
  if (depth === 0) pushEntry();
}

/** In browsers, Escape and the browser's own Back button replace the hardware back button. */
function handleKey(event: KeyboardEvent): void {
  // Input methods close their suggestions with Escape.
  const composing = event.isComposing || event.keyCode === 229;
  if (event.key !== 'Escape') handlePress();
  else if (!composing && pressBack()) event.preventDefault();
}

function handleHistory({ state }: PopStateEvent): void {
  const place = depthIn(state);
  // The Forward button has nothing to reopen.
  if (place >= depth) depth = place;
  else {
    depth = place && depth - 1;
    if (pressBack()) pushEntry();
    else history.go(-depth - 1);
  }
}

/**
 * To be called when an iframe has navigated to another page, which adds an entry to the browser's history. The next press
 * on Back would navigate the iframe back, often unseen. So the app adds an entry of its own above it.
 */
export function pushEntryAboveFrame(): void {
  // The iframe has added no entry. A full history has 50 of them and no longer grows, so its length says nothing.
  if (history.length === knownLength && knownLength < 50) return;
  depth += 1;
  pushEntry();
}

function watch(): void {
  depth = depthIn(history.state);
  knownLength = history.length;
  // React Native's text fields stop the propagation of their key events. Listeners in the capture phase are called before
  // that.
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

/** Returns an unsubscribe function. */
export const onBackPress = addListenerTo(listeners);
export const onBackPressInAlert = addListenerTo(alerts);
