import { useEffect } from 'react';
import { AccessibilityInfo, NativeModules } from 'react-native';
import { inBrowser } from './os';

interface AccessibilityManager {
  setAccessibilityContentSizeMultipliers(multipliers: Record<string, number>): void;
}

/** How much texts grow with the text size that a person has chosen. Only iPhones let an app decide. */
export const accessibilityManager: AccessibilityManager | undefined =
  NativeModules.AccessibilityManager?.setAccessibilityContentSizeMultipliers && NativeModules.AccessibilityManager;

/** Has VoiceOver and TalkBack say a text as it appears and changes. In browsers the roles "alert" and "status" do so. */
export function useAnnouncement(text: string | false | null | undefined): void {
  useEffect(() => {
    // On an iPhone each would otherwise cut short the one before, as with two errors in a form.
    if (text && !inBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
