import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { FRAME_ID } from './id';

/**
 * Draws over the app in a small tree of its own: alerts and banners are raised from stores and requests too,
 * where there is no component to draw in. `placing` is CSS. Gives back the way to take it away.
 */
export function showLayer(content: ReactNode, placing: string): () => void {
  const place = document.createElement('div');
  place.style.cssText = `position:absolute;${placing}`;
  (document.getElementById(FRAME_ID) ?? document.body).append(place);
  const root = createRoot(place);
  root.render(content);
  return () => {
    root.unmount();
    place.remove();
  };
}
