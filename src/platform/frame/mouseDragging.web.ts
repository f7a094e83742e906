/** In pixels. The mouse may move this far during a press before it counts as a drag. */
const SLACK = 8;
/**
 * In ms. If a container that scrolls sideways (a "strip") still moves when the user releases it, it scrolls on by the
 * distance that it would cover in this time.
 */
const GLIDE = 160;
/** In ms. After this time, the smooth scroll of a released strip has ended. */
const SETTLED = 1000;
/** Elements that handle dragging themselves. */
const OWN_DRAG = 'input, textarea, select, audio, video, [contenteditable], [draggable="true"]';

/** For each strip that was released, the timer that turns its scroll snapping on again. */
const settling = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/**
 * Whether the element handles drags itself, so that they must not scroll the strips around it. The browser treats touch in
 * the same way.
 */
const handlesDrag = (node: HTMLElement): boolean =>
  node.matches(OWN_DRAG) || /^(none|pan-y|pan-up|pan-down)/.test(getComputedStyle(node).touchAction);

/** Returns the containers under the mouse that scroll sideways, here called strips, from the innermost to the outermost. */
function stripsUnder(event: Event): HTMLElement[] {
  const strips: HTMLElement[] = [];
  for (const node of event.composedPath()) {
    if (!(node instanceof HTMLElement)) continue;
    if (handlesDrag(node)) break;
    if (node.scrollWidth > node.clientWidth && /auto|scroll/.test(getComputedStyle(node).overflowX)) strips.push(node);
  }
  return strips;
}

function canMove({ scrollLeft, scrollWidth, clientWidth }: HTMLElement, direction: number): boolean {
  return direction < 0 ? scrollLeft > 0 : scrollLeft < scrollWidth - clientWidth - 1;
}

const nearest = (places: number[], to: number): number =>
  places.reduce((best, place) => (Math.abs(place - to) < Math.abs(best - to) ? place : best));

/**
 * Returns the position to which a released strip scrolls. `from` is its position before the drag. With scroll snapping, the
 * strip ends at the start of a page.
 */
function restOf(strip: HTMLElement, from: number, glide: number): number {
  const left = strip.scrollLeft;
  const edge = strip.getBoundingClientRect().left - left;
  const pages = [...(strip.firstElementChild?.children ?? [])]
    .filter((page) => getComputedStyle(page).scrollSnapAlign !== 'none')
    .map((page) => page.getBoundingClientRect().left - edge);
  if (!pages.length) return left + glide;
  // A drag over less than a quarter of the width doesn't turn the page.
  const direction = left + glide - from;
  if (Math.abs(direction) < strip.clientWidth / 4) return nearest(pages, left);
  const ahead = pages.filter((page) => (direction < 0 ? page <= left : page >= left));
  return ahead.length ? nearest(ahead, left) : nearest(pages, left);
}

function settle(strip: HTMLElement, from: number, glide: number): void {
  // React Native for Web replaces `scrollTo` of elements with its own function, so this calls `scroll`.
  strip.scroll({ left: restOf(strip, from, glide), behavior: 'smooth' });
  const restoreSnapping = () => strip.style.removeProperty('scroll-snap-type');
  settling.set(strip, setTimeout(restoreSnapping, SETTLED));
}

/** Suppresses the click that the browser fires at the end of a drag. */
function suppressClick(): void {
  const ending = new AbortController();
  const drop = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', drop, { capture: true, signal: ending.signal });
  setTimeout(() => ending.abort());
}

function watchDrag(strips: HTMLElement[], start: PointerEvent): void {
  const ending = new AbortController();
  let strip: HTMLElement | undefined;
  let from = 0;
  let last = { x: start.clientX, time: start.timeStamp, pace: 0 };

  const take = (direction: number, pointer: number) => {
    const taken = strips.find((candidate) => canMove(candidate, direction)) ?? strips[0];
    if (!taken) return;
    clearTimeout(settling.get(taken));
    // Scroll snapping would pull the strip away from the mouse.
    taken.style.scrollSnapType = 'none';
    // With this, the strip gets the mouse's events even over an iframe or outside the window.
    taken.setPointerCapture(pointer);
    from = taken.scrollLeft;
    strip = taken;
  };
  const end = ({ timeStamp }: Event) => {
    ending.abort();
    if (!strip) return;
    suppressClick();
    const resting = timeStamp - last.time > 60;
    settle(strip, from, resting ? 0 : last.pace * GLIDE);
  };
  const move = (event: PointerEvent) => {
    if (!event.buttons) return end(event);
    const { clientX: x, clientY: y, timeStamp: time } = event;
    if (!strip) {
      const [across, down] = [Math.abs(x - start.clientX), Math.abs(y - start.clientY)];
      if (Math.max(across, down) < SLACK) return;
      if (down >= across) return ending.abort();
      take(start.clientX - x, event.pointerId);
    }
    getSelection()?.removeAllRanges();
    if (strip) strip.scrollLeft = from + start.clientX - x;
    last = { x, time, pace: time > last.time ? (last.x - x) / (time - last.time) : last.pace };
  };

  const options = { capture: true, signal: ending.signal };
  window.addEventListener('pointermove', move, options);
  window.addEventListener('pointerup', end, options);
  window.addEventListener('pointercancel', end, options);
  // Prevents the browser from dragging images and links, because that would cancel this drag.
  window.addEventListener('dragstart', (event) => event.preventDefault(), options);
}

/**
 * Lets the user scroll strips, pagers and carousels by dragging them with the mouse. The mouse wheel can't do this, because
 * it scrolls the page. Returns a function that removes the listener.
 */
export function enableMouseDragging(): () => void {
  const watching = new AbortController();
  const press = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    const strips = stripsUnder(event);
    if (strips.length) watchDrag(strips, event);
  };
  window.addEventListener('pointerdown', press, { capture: true, signal: watching.signal });
  return () => watching.abort();
}
