import { type ReactNode, useEffect, useState } from 'react';

let setOverlay: ((content: ReactNode) => void) | undefined;

/** Renders content above every screen and panel, on iOS only. Returns a function that removes it. */
export function showOverApp(content: ReactNode): () => void {
  setOverlay?.(content);
  return () => setOverlay?.(undefined);
}

/** Returns the content of `showOverApp`, which the app's frame renders. */
export function useOverlay(): ReactNode {
  const [overlay, set] = useState<ReactNode>();
  useEffect(() => {
    setOverlay = set;
    return () => {
      setOverlay = undefined;
    };
  }, []);
  return overlay;
}
