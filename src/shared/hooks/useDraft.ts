import { useCallback, useRef, useState } from 'react';
import { usePreventReload } from '@/platform/frame/preventReload';

export type Draft = [text: string, setText: (text: string) => void, isUnchanged: (sent?: string) => boolean];

/**
 * A text that somebody types. It belongs to the part that keeps it while its field is not drawn, as behind another tab:
 * the screen is held for as long as the text is not what is stored. An answer asks `isUnchanged` whether the text that was
 * sent still stands there, or else the stored one: whatever was typed since must stay.
 */
export function useDraft(stored = ''): Draft {
  // Until something is typed, it follows what another person or device has stored.
  const [typed, setText] = useState<string>();
  const text = typed ?? stored;
  usePreventReload(text.trim() !== stored.trim());
  const latest = useRef({ text, stored });
  latest.current = { text, stored };
  const isUnchanged = useCallback((sent = latest.current.stored) => latest.current.text === sent, []);
  return [text, setText, isUnchanged];
}
