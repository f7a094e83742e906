import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Where there is a keyboard, what opened a panel has the focus again once the panel closes. The panel takes the ref.
 * Phones do so themselves.
 */
export const useRestoreFocus = (_open: boolean): RefObject<View | null> | undefined => undefined;
