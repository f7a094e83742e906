import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** The room that the open keyboard takes, in points. Android leaves out its own buttons under the keys. */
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
