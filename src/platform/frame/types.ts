import type { ReactNode } from 'react';

export interface FrameProps {
  /** Whether the only open screen is the one that a reload leads to. */
  isAtHome: () => boolean;
  /** Resolves to whether a reload would lead back to that screen now. The app doesn't reload before it would. */
  canOpen: () => Promise<boolean>;
  children: ReactNode;
}
