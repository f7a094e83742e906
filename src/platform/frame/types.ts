import type { ReactNode } from 'react';

export interface AppFrameProps {
  /**
   * Whether only the home screen or the logged-out screen is open. For a new width or time zone, the app reloads only then,
   * because a reload leads back to one of these screens.
   */
  isAtHome: () => boolean;
  /**
   * Resolves to whether the app would get past its start screen if it reloaded now. This needs a response from the back
   * end. Without one, the app reloads later.
   */
  canOpen: () => Promise<boolean>;
  children: ReactNode;
}
