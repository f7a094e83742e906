import { useEffect } from 'react';
import { AccessibilityInfo, NativeModules } from 'react-native';
import { inBrowser } from './os';

interface AccessibilityManager {
  setAccessibilityContentSizeMultipliers(multipliers: Record<string, number>): void;
}

/** Sets how much texts grow with each text size that the user can choose. Only iOS lets an app decide. */
export const accessibilityManager: AccessibilityManager | undefined =
  NativeModules.AccessibilityManager?.setAccessibilityContentSizeMultipliers && NativeModules.AccessibilityManager;

/**
 * Announces a text to VoiceOver and TalkBack when it appears or changes. In browsers, the roles "alert" and "status" do so.
 */
export function useAnnouncement(text: string | false | null | undefined): void {
  useEffect(() => {
    // Without a queue, an announcement interrupts the one before it on iOS, as with two errors in a form.
    if (text && !inBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
