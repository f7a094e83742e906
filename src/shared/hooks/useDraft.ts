import { useCallback, useRef, useState } from 'react';
import { usePreventReload } from '@/platform/frame/preventReload';

export type Draft = [text: string, setText: (text: string) => void, isUnchanged: (sent?: string) => boolean];

/**
 * Holds a text while the user edits it. Call this in a component that stays mounted even when the text field is unmounted,
 * for example behind another tab. As long as the text differs from the stored one, the app does not reload by itself.
 *
 * When the response to a write arrives, call `isUnchanged` with the text that was sent. If it returns false, the user has
 * typed since, and the field must not be cleared. Without an argument, it compares with the stored text.
 */
export function useDraft(stored = ''): Draft {
  // Undefined until the user types. Until then, the field shows the stored text, which may change on another device.
  const [typed, setText] = useState<string>();
  const text = typed ?? stored;
  usePreventReload(text.trim() !== stored.trim());
  const latest = useRef({ text, stored });
  latest.current = { text, stored };
  const isUnchanged = useCallback((sent = latest.current.stored) => latest.current.text === sent, []);
  return [text, setText, isUnchanged];
}
