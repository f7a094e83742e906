import { type ReactNode, useEffect, useState } from 'react';
import { StatusBar, TextInput, useWindowDimensions } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useNewWidth } from './newWidth';

let setOverlay: ((content: ReactNode) => void) | undefined;

/** On an iPhone: draws over every screen and panel. Gives back the way to take it away. */
export function showOverApp(content: ReactNode): () => void {
  setOverlay?.(content);
  return () => setOverlay?.(undefined);
}

const isTyping = () => !!TextInput.State.currentlyFocusedInput();

/** Goes round the whole app. Most screens are dark, so the clock is white until one says otherwise. */
export function Frame({ children }: { children: ReactNode }) {
  const [overlay, set] = useState<ReactNode>();
  useNewWidth(useWindowDimensions().width, isTyping);
  useEffect(() => {
    setOverlay = set;
    return () => {
      setOverlay = undefined;
    };
  }, []);
  return (
    <>
      <StatusBar barStyle="light-content" />
      {children}
      {overlay ? <FullWindowOverlay>{overlay}</FullWindowOverlay> : null}
    </>
  );
}
