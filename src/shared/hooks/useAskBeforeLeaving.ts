import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useNavigation } from '@/shared/navigation';
import { usePreventLeave } from './usePreventLeave';

export function askBeforeLeaving(leave: () => void): void {
  alert('Leave without saving?', 'What you entered here will be lost.', [
    { text: 'Stay', style: 'cancel' },
    { text: 'Leave', style: 'destructive', onPress: leave },
  ]);
}

/**
 * Asks before the screen closes with unsaved input. Returns the handler for the screen's own back button. While the input is
 * being saved, the user can leave without being asked.
 */
export function useAskBeforeLeaving(hasUnsavedInput: boolean, isSaving = false): () => void {
  const { close } = useNavigation();
  const asks = hasUnsavedInput && !isSaving;
  const handleBack = () => (asks ? askBeforeLeaving(close) : close());
  usePreventLeave(asks, handleBack);
  // Saving may still fail, and the input is needed then.
  usePreventReload(hasUnsavedInput);
  return handleBack;
}
