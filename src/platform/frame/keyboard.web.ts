import { FRAME_ID } from './id';

const PRESSABLE = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch'].map((role) => `[role="${role}"]`).join();
/** These do something of their own with every key, */
const FIELDS = 'input, textarea, select, audio, video, [contenteditable]';
/** and these only with the two that press. */
const NATIVE = `a[href], button, summary, ${FIELDS}`;

/**
 * Enter and Space press whatever has the focus. React Native's stand-in leaves links to the browser, which only
 * knows its own, and takes Space for nothing but buttons.
 */
function press(event: KeyboardEvent, focused: Element): void {
  event.preventDefault();
  event.stopPropagation();
  // A shape of a drawing has no `click()`.
  if (!event.repeat) focused.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
}

/** How far each key scrolls, in heights of the page. */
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

function atTheMiddle(): Element | null {
  const frame = document.getElementById(FRAME_ID)?.getBoundingClientRect();
  return frame ? document.elementFromPoint(frame.x + frame.width / 2, frame.y + frame.height / 2) : null;
}

/** Lists that begin at their foot are drawn upside down, row by row the right way up again. */
const isUpsideDown = (scroller: Element): boolean => new DOMMatrix(getComputedStyle(scroller).transform).d < 0;

/**
 * A browser scrolls what is around the focus. Where nothing there scrolls, as on a screen that has just opened,
 * the keys mean what fills the screen.
 */
function scroll(event: KeyboardEvent, focused: Element): void {
  const pages = SCROLLING.get(event.key);
  if (!pages) return;
  const around = scrollerAround(focused);
  if (around && !isUpsideDown(around)) return;
  const middle = atTheMiddle();
  const scroller = around ?? scrollerAround(middle);
  if (!scroller) {
    // Only the page in it can scroll it.
    if (middle instanceof HTMLIFrameElement) middle.focus();
    return;
  }
  event.preventDefault();
  const back = (event.key === ' ' && event.shiftKey) !== isUpsideDown(scroller);
  const distance = pages * scroller.clientHeight;
  // A key that is held down comes sooner again than a smooth movement ends.
  scroller.scrollBy({ top: back ? -distance : distance, behavior: event.repeat ? 'instant' : 'smooth' });
}

const REACHED = '[tabindex="0"], a, button, input, textarea, select, iframe';

/** What Tab must pass over: hidden parts that still show at an edge or hold their place, and all behind an open panel. */
function unreachable(): HTMLElement[] {
  const hidden = [...document.querySelectorAll<HTMLElement>(`[aria-hidden="true"]:has(${REACHED})`)];
  const panel = atTheMiddle()?.closest('[role="dialog"]');
  for (let node = panel; node?.parentElement && node.id !== FRAME_ID; node = node.parentElement)
    for (const beside of node.parentElement.children)
      if (beside !== node && beside instanceof HTMLElement) hidden.push(beside);
  return hidden;
}

/** Called just before the browser moves the focus. */
function clearWayForTab(): void {
  // React Native's texts can be pressed, but not reached.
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
  if (key === 'Tab') clearWayForTab();
  else if (target.matches(pressing ? NATIVE : FIELDS)) return;
  else if (pressing && target.matches(PRESSABLE)) press(event, target);
  else scroll(event, target);
}

/** A keyboard works the app as it works any page. Gives back the way to stop. */
export function handleKeyboard(): () => void {
  const watching = new AbortController();
  window.addEventListener('keydown', handleKey, { capture: true, signal: watching.signal });
  return () => watching.abort();
}
