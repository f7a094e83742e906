import type { ReactNode } from 'react';

/** A phone is its own frame. */
export function Frame({ children }: { children: ReactNode }) {
  return children;
}
