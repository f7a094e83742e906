/** A press may slip this far before it is a drag. */
const SLACK = 8;
/** A strip that is let go in motion glides on for as long as this at its pace, in ms. */
const GLIDE = 160;
/** Far longer than any glide takes. */
const SETTLED = 1000;
/** These do something of their own with a drag. */
const OWN_DRAG = 'input, textarea, select, audio, video, [contenteditable], [draggable="true"]';

/** The time at which each strip that glides may page by itself again. */
const settling = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/** What a finger could not push sideways either, because it follows the finger itself. */
const keepsDrag = (node: HTMLElement): boolean =>
  node.matches(OWN_DRAG) || /^(none|pan-y|pan-up|pan-down)/.test(getComputedStyle(node).touchAction);

/** All that scrolls sideways under the mouse, the innermost first. */
function stripsUnder(event: Event): HTMLElement[] {
  const strips: HTMLElement[] = [];
  for (const node of event.composedPath()) {
    if (!(node instanceof HTMLElement)) continue;
    if (keepsDrag(node)) break;
    if (node.scrollWidth > node.clientWidth && /auto|scroll/.test(getComputedStyle(node).overflowX)) strips.push(node);
  }
  return strips;
}

function canMove({ scrollLeft, scrollWidth, clientWidth }: HTMLElement, way: number): boolean {
  return way < 0 ? scrollLeft > 0 : scrollLeft < scrollWidth - clientWidth - 1;
}

const nearest = (places: number[], to: number): number =>
  places.reduce((best, place) => (Math.abs(place - to) < Math.abs(best - to) ? place : best));

/** Where a strip that was dragged from `from` comes to rest: one that pages rests at the start of a page. */
function restOf(strip: HTMLElement, from: number, glide: number): number {
  const left = strip.scrollLeft;
  const edge = strip.getBoundingClientRect().left - left;
  const pages = [...(strip.firstElementChild?.children ?? [])]
    .filter((page) => getComputedStyle(page).scrollSnapAlign !== 'none')
    .map((page) => page.getBoundingClientRect().left - edge);
  if (!pages.length) return left + glide;
  // Less than a quarter of the width turns no page.
  const way = left + glide - from;
  if (Math.abs(way) < strip.clientWidth / 4) return nearest(pages, left);
  const ahead = pages.filter((page) => (way < 0 ? page <= left : page >= left));
  return ahead.length ? nearest(ahead, left) : nearest(pages, left);
}

function settle(strip: HTMLElement, from: number, glide: number): void {
  // Not `scrollTo`: React Native puts its own in that one's place.
  strip.scroll({ left: restOf(strip, from, glide), behavior: 'smooth' });
  const letPage = () => strip.style.removeProperty('scroll-snap-type');
  settling.set(strip, setTimeout(letPage, SETTLED));
}

/** The browser takes the end of a drag for a click on what the mouse is over. */
function dropClick(): void {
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

  const take = (way: number, pointer: number) => {
    const taken = strips.find((candidate) => canMove(candidate, way)) ?? strips[0];
    if (!taken) return;
    clearTimeout(settling.get(taken));
    // Paging would pull it away from the mouse.
    taken.style.scrollSnapType = 'none';
    // So that the mouse is followed over a frame and out of the window too.
    taken.setPointerCapture(pointer);
    from = taken.scrollLeft;
    strip = taken;
  };
  const end = ({ timeStamp }: Event) => {
    ending.abort();
    if (!strip) return;
    dropClick();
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
  // Pictures and links would come along with the mouse, which ends the drag.
  window.addEventListener('dragstart', (event) => event.preventDefault(), options);
}

/**
 * Strips, pagers and carousels follow the mouse as they follow a finger: a mouse has no other way to move them,
 * since its wheel scrolls the page. Gives back the way to stop.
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
