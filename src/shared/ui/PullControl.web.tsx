import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';

/**
 * How far the content must be pulled down, so that it is refreshed on release. It stays at this distance while refreshing.
 */
const FAR_ENOUGH = 56;
const FURTHEST = 96;
/** The content moves by this share of the pointer's distance. */
const DRAG = 0.5;
/** A press may move this far before it counts as a pull or a swipe. */
const SLACK = 8;

const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event);

/**
 * Reports when a finger or the mouse drags down from the top of the scroll view in `area`. Returns an unsubscribe function.
 */
function watchPulls(area: HTMLElement, onMove: (distance: number) => void, onLetGo: (distance: number) => void) {
  let start: { x: number; y: number } | undefined;
  let distance: number | undefined;
  let justPulled = false;

  const begin = (event: MouseEvent | TouchEvent) => {
    justPulled = false;
    const point = pointOf(event);
    if (!point || ('button' in event && event.button !== 0)) return;
    for (const node of event.composedPath()) {
      if (node === area) break;
      if (node instanceof HTMLElement && (node.scrollTop > 0 || node.matches('input, textarea'))) return;
    }
    start = { x: point.clientX, y: point.clientY };
  };
  const move = (event: MouseEvent | TouchEvent) => {
    const point = pointOf(event);
    if (!start || !point) return;
    const [across, down] = [Math.abs(point.clientX - start.x), point.clientY - start.y];
    if (distance === undefined) {
      if (Math.max(across, Math.abs(down)) < SLACK) return;
      if (down < across) {
        start = undefined;
        return;
      }
    }
    getSelection()?.removeAllRanges();
    distance = Math.min(FURTHEST, Math.max(0, down * DRAG));
    onMove(distance);
  };
  const end = (event: Event) => {
    if (distance !== undefined) {
      justPulled = event.type === 'mouseup';
      onLetGo(event.type === 'touchcancel' ? 0 : distance);
    }
    start = distance = undefined;
  };
  // Ignores the click at the end of a pull with the mouse. The content has moved down with the mouse, so the pointer may
  // still be over the row where the pull began. The browser then reports a click on this row.
  const click = (event: Event) => {
    if (justPulled) event.stopPropagation();
    justPulled = false;
  };

  const watching = new AbortController();
  const options = { signal: watching.signal, capture: true, passive: true };
  area.addEventListener('touchstart', begin, options);
  area.addEventListener('touchmove', move, options);
  area.addEventListener('touchend', end, options);
  area.addEventListener('touchcancel', end, options);
  area.addEventListener('mousedown', begin, options);
  area.addEventListener('click', click, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  return () => watching.abort();
}

/**
 * Replaces React Native's `RefreshControl`, which does nothing in a browser. Like that one, it takes the scroll view as its
 * child.
 */
export function PullControl({
  refreshing,
  onRefresh,
  tintColor,
  progressViewOffset,
  style,
  children,
}: RefreshControlProps) {
  const area = useRef<View>(null);
  const [pulled, setPulled] = useState<number>();
  const refresh = useRef(onRefresh);
  refresh.current = refreshing ? undefined : onRefresh;
  useEffect(() => {
    if (!(area.current instanceof HTMLElement)) return;
    return watchPulls(area.current, setPulled, (distance) => {
      setPulled(undefined);
      if (distance >= FAR_ENOUGH) refresh.current?.();
    });
  }, []);

  const down = Math.max(pulled ?? 0, refreshing ? FAR_ENOUGH : 0);
  const ready = Math.min(1, down / FAR_ENOUGH);
  // The scroll view keeps its own style. The wrapper copies only its flex values, so that it takes the same space.
  const { flex, flexGrow = 1 } = StyleSheet.flatten(style) ?? {};
  const moving = {
    transform: down ? [{ translateY: down }] : undefined,
    transitionProperty: 'transform',
    transitionDuration: pulled === undefined ? '220ms' : '0ms',
  };
  return (
    <View ref={area} style={[styles.area, flex === undefined ? { flexGrow } : { flex }]}>
      <View style={[styles.content, moving]}>{children}</View>
      {down > 0 && (
        <ActivityIndicator
          accessibilityLabel={refreshing ? 'Refreshing' : 'Pull to refresh'}
          color={tintColor}
          animating={ready === 1}
          hidesWhenStopped={false}
          style={[styles.spinner, { top: progressViewOffset ?? 0, height: down, opacity: ready ** 2 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexShrink: 1, overflow: 'hidden' },
  content: { flexGrow: 1, flexShrink: 1 },
  spinner: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
