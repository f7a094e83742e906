const listeners: (() => boolean)[] = [];

/** A browser has no back button of the device; Escape stands for it. */
function handleKey(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  for (const listener of [...listeners].reverse()) {
    if (!listener()) continue;
    event.preventDefault();
    return;
  }
}

/**
 * The listener that came last is asked first; one that answers true has consumed the press. Gives
 * back the way to stop listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  if (listeners.length === 0) window.addEventListener('keydown', handleKey);
  listeners.push(listener);
  return () => {
    const index = listeners.indexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
    if (listeners.length === 0) window.removeEventListener('keydown', handleKey);
  };
}
