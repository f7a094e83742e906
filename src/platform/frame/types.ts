import type { ReactNode } from 'react';

export interface FrameProps {
  /** Whether the screen in front is the one that a new start leads to, with nothing above it. */
  isAtHome: () => boolean;
  children: ReactNode;
}
