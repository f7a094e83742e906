import { useState } from 'react';
import { useKeepRunning } from '@/platform/frame/keepRunning';

/**
 * A text that somebody types. It belongs to the part that keeps it while its field is not drawn, as behind another tab:
 * the screen is held for as long as the text is not what is stored.
 */
export function useDraft(stored = ''): [text: string, setText: (text: string) => void] {
  const [text, setText] = useState(stored);
  useKeepRunning(text.trim() !== stored.trim());
  return [text, setText];
}
