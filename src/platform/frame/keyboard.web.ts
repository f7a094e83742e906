import { APP_CONTAINER_ID } from './id';

const PRESSABLE = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch'].map((role) => `[role="${role}"]`).join();
/** Elements that handle every key themselves. */
const FIELDS = 'input, textarea, select, audio, video, [contenteditable]';
/** Elements that handle at least Enter and Space themselves. */
const NATIVE = `a[href], button, summary, ${FIELDS}`;

/**
 * Presses the focused element on Enter or Space. React Native for Web accepts Space only on buttons. It leaves links to the
 * browser, which handles only real `<a>` elements.
 */
function press(event: KeyboardEvent, focused: Element): void {
  event.preventDefault();
  event.stopPropagation();
  // SVG elements have no `click()`, so the event is dispatched instead.
  if (!event.repeat) focused.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
}

/** How far each key scrolls, in heights of the scroll container. */
const SCROLLING = new Map([
  ['ArrowDown', 0.06],
  ['ArrowUp', -0.06],
  ['PageDown', 0.9],
  ['PageUp', -0.9],
  [' ', 0.9],
  ['End', 1e6],
  ['Home', -1e6],
]);

function scrollerAround(node: Element | null): Element | undefined {
  for (let around = node; around; around = around.parentElement)
    if (around.scrollHeight > around.clientHeight && /auto|scroll/.test(getComputedStyle(around).overflowY))
      return around;
  return undefined;
}

function elementAtCenter(): Element | null {
  const frame = document.getElementById(APP_CONTAINER_ID)?.getBoundingClientRect();
  return frame ? document.elementFromPoint(frame.x + frame.width / 2, frame.y + frame.height / 2) : null;
}

/** Whether the scroll container is an inverted list. React Native for Web flips the whole list, and flips each row back. */
const isUpsideDown = (scroller: Element): boolean => new DOMMatrix(getComputedStyle(scroller).transform).d < 0;

/**
 * Browsers scroll the container around the focused element. If no container surrounds it, as on a screen that has just
 * opened, this scrolls the container in the middle of the screen.
 */
function scroll(event: KeyboardEvent, focused: Element): void {
  const pages = SCROLLING.get(event.key);
  if (!pages) return;
  const around = scrollerAround(focused);
  if (around && !isUpsideDown(around)) return;
  const middle = elementAtCenter();
  const scroller = around ?? scrollerAround(middle);
  if (!scroller) {
    // The app can't scroll the page inside an iframe. When the iframe has the focus, the browser scrolls the page.
    if (middle instanceof HTMLIFrameElement) middle.focus();
    return;
  }
  event.preventDefault();
  const back = (event.key === ' ' && event.shiftKey) !== isUpsideDown(scroller);
  const distance = pages * scroller.clientHeight;
  // While a key is held down, it repeats before a smooth scroll could end.
  scroller.scrollBy({ top: back ? -distance : distance, behavior: event.repeat ? 'instant' : 'smooth' });
}

const REACHED = '[tabindex="0"], a, button, input, textarea, select, iframe';

/** Returns the elements that Tab must skip: hidden ones that are still rendered, and everything behind an open dialog. */
function unreachable(): HTMLElement[] {
  const hidden = [...document.querySelectorAll<HTMLElement>(`[aria-hidden="true"]:has(${REACHED})`)];
  const panel = elementAtCenter()?.closest('[role="dialog"]');
  for (let node = panel; node?.parentElement && node.id !== APP_CONTAINER_ID; node = node.parentElement)
    for (const beside of node.parentElement.children)
      if (beside !== node && beside instanceof HTMLElement) hidden.push(beside);
  return hidden;
}

/**
 * Lets Tab reach pressable texts, and skip hidden elements. Called when Tab is pressed, just before the browser moves the
 * focus.
 */
function prepareForTab(): void {
  // A pressable `Text` has no `tabindex` in React Native for Web, so Tab would not reach it.
  for (const text of document.querySelectorAll<HTMLElement>(`:is(${PRESSABLE}):not([tabindex], ${NATIVE})`))
    text.tabIndex = 0;
  const passed = unreachable().filter(({ inert }) => !inert);
  for (const part of passed) part.inert = true;
  setTimeout(() => {
    for (const part of passed) part.inert = false;
  });
}

function handleKey(event: KeyboardEvent): void {
  const { key, target } = event;
  if (event.isComposing || event.ctrlKey || event.altKey || event.metaKey || !(target instanceof Element)) return;
  const pressing = key === 'Enter' || key === ' ';
  if (key === 'Tab') prepareForTab();
  else if (target.matches(pressing ? NATIVE : FIELDS)) return;
  else if (pressing && target.matches(PRESSABLE)) press(event, target);
  else scroll(event, target);
}

/** Makes the app usable with a keyboard, like any web page. Returns a function that removes the listener. */
export function enableKeyboardNavigation(): () => void {
  const watching = new AbortController();
  window.addEventListener('keydown', handleKey, { capture: true, signal: watching.signal });
  return () => watching.abort();
}
