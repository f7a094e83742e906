import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Returns the focus to the element that has opened a panel once the panel closes, for users with a keyboard. Pass the ref
 * to the panel. Phones do this themselves.
 */
export const useRestoreFocus = (_open: boolean): RefObject<View | null> | undefined => undefined;
