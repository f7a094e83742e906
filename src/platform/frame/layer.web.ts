import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { APP_CONTAINER_ID } from './id';

/**
 * Renders content above the app, in a React root of its own. Alerts and banners need this, because stores and requests also
 * show them, and are not part of the component tree. `placing` is CSS. Returns a function that removes the content.
 */
export function showLayer(content: ReactNode, placing: string): () => void {
  const place = document.createElement('div');
  place.style.cssText = `position:absolute;${placing}`;
  (document.getElementById(APP_CONTAINER_ID) ?? document.body).append(place);
  const root = createRoot(place);
  root.render(content);
  return () => {
    root.unmount();
    place.remove();
  };
}
