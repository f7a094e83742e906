import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * For users with a keyboard: when a panel closes, the focus returns to the element that has opened the panel. Pass the
 * returned ref to the panel. Only browsers need this, because phones return the focus themselves.
 */
export const useRestoreFocus = (_open: boolean): RefObject<View | null> | undefined => undefined;
