import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** The height of the open keyboard, in points. On Android it does not include the navigation bar below the keys. */
export function useKeyboardHeight(listens = true): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!listens) return;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [listens]);
  return height;
}
