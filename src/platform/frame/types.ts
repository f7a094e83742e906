import type { ReactNode } from 'react';

export interface FrameProps {
  /**
   * Whether the home screen or the logged-out screen is the only one in the stack. After a reload, the user sees it again.
   */
  isAtHome: () => boolean;
  /**
   * Resolves to whether the app would get past its start screen if it reloaded now. This needs a response from the back
   * end. Without one, the app reloads later.
   */
  canOpen: () => Promise<boolean>;
  children: ReactNode;
}
