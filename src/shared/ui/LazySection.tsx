import type { ReactNode } from 'react';
import { View } from 'react-native';
import { inBrowser } from '@/platform/os';

/**
 * For a heavy part far down a page: a browser lays it out and paints it only once it comes near the window, and
 * keeps `height` free until then. What reaches over its edges, such as a shadow, is cut off.
 */
export function LazySection({ height, children }: { height: number; children: ReactNode }) {
  const waiting = { contentVisibility: 'auto', containIntrinsicHeight: `auto ${height}px` };
  return <View style={{ alignSelf: 'stretch', ...(inBrowser && waiting) }}>{children}</View>;
}
