import { type ReactNode, useEffect, useState } from 'react';

let setOverlay: ((content: ReactNode) => void) | undefined;

/** On an iPhone: draws over every screen and panel. Gives back the way to take it away. */
export function showOverApp(content: ReactNode): () => void {
  setOverlay?.(content);
  return () => setOverlay?.(undefined);
}

/** What the app's frame has to draw so. */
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
