import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useInsets } from './insets';
import { isIos } from './os';

/**
 * Goes last in a scroll view with fields, and is as tall as Android's keyboard, which lies over an app that draws
 * from edge to edge. An iPhone makes that room itself with `automaticallyAdjustKeyboardInsets`.
 */
export function KeyboardRoom() {
  const [height, setHeight] = useState(0);
  const { bottom } = useInsets();
  useEffect(() => {
    if (isIos) return;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  // The height that Android tells leaves out its own buttons under the keys.
  return height ? <View style={{ height: height + bottom }} /> : null;
}
