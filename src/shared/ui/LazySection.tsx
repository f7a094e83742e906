import type { ReactNode } from 'react';
import { View } from 'react-native';
import { inBrowser } from '@/platform/os';

/**
 * For a heavy component far down a page. A browser lays it out and paints it only when it comes near the viewport, and
 * reserves `height` until then. Whatever overflows it, such as a shadow, is clipped.
 */
export function LazySection({ height, children }: { height: number; children: ReactNode }) {
  const waiting = { contentVisibility: 'auto', containIntrinsicHeight: `auto ${height}px` };
  return <View style={{ alignSelf: 'stretch', ...(inBrowser && waiting) }}>{children}</View>;
}
