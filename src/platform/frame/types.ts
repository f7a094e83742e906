import type { ReactNode } from 'react';

export interface FrameProps {
  /** Whether the app shows only the screen that it would also show after a reload. */
  isAtHome: () => boolean;
  /**
   * Resolves to whether the app would show the same screen after a reload at this moment. If not, it does not reload yet.
   */
  canOpen: () => Promise<boolean>;
  children: ReactNode;
}
