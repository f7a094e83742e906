import type { ReactNode } from 'react';

export interface FrameProps {
  /** Whether the screen in front is the one that a new start leads to, with nothing above it. */
  isAtHome: () => boolean;
  /** Asks whether a new start would lead back there now. Until it would, the person keeps what they see. */
  canOpen: () => Promise<boolean>;
  children: ReactNode;
}
