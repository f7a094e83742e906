/** In pixels. The mouse may move this far during a press before it counts as a drag. */
const SLACK = 8;
/** In ms. A strip that is released in motion scrolls on by the distance that it would cover in this time. */
const GLIDE = 160;
/** In ms, far longer than any smooth scroll takes. */
const SETTLED = 1000;
/** Elements that handle dragging themselves. */
const OWN_DRAG = 'input, textarea, select, audio, video, [contenteditable], [draggable="true"]';

/** For each strip that was released, the timer that turns its scroll snapping on again. */
const settling = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/**
 * Whether dragging the element must not scroll what is around it. Touch doesn't either, because the element handles the
 * gesture itself.
 */
const handlesDrag = (node: HTMLElement): boolean =>
  node.matches(OWN_DRAG) || /^(none|pan-y|pan-up|pan-down)/.test(getComputedStyle(node).touchAction);

/**
 * Returns the strips under the mouse, which are the containers that scroll sideways, from the innermost to the outermost.
 */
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

/** Returns where a strip that was dragged from `from` comes to rest. With scroll snapping, this is the start of a page. */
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
  // Not `scrollTo`: React Native for Web replaces it with its own.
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
    // Keeps receiving the mouse's events over an iframe and outside the window.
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
  // Otherwise the browser would drag images and links itself, which cancels this drag.
  window.addEventListener('dragstart', (event) => event.preventDefault(), options);
}

/**
 * Lets the user scroll strips, pagers and carousels by dragging them with the mouse. There is no other way with a mouse,
 * because its wheel scrolls the page. Returns a function that stops it.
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
