import { useEffect } from 'react';
import { AccessibilityInfo, NativeModules } from 'react-native';
import { inBrowser } from './os';

interface AccessibilityManager {
  setAccessibilityContentSizeMultipliers(multipliers: Record<string, number>): void;
}

/**
 * Sets how much texts grow with each text size that the user can choose in the system's settings. Only iOS lets an app
 * change this.
 */
export const accessibilityManager: AccessibilityManager | undefined =
  NativeModules.AccessibilityManager?.setAccessibilityContentSizeMultipliers && NativeModules.AccessibilityManager;

/**
 * Announces a text to VoiceOver and TalkBack when it appears or changes. In browsers, the roles "alert" and "status" do so.
 */
export function useAnnouncement(text: string | false | null | undefined): void {
  useEffect(() => {
    // Without a queue, an announcement on iOS interrupts the one before it, for example when a form has two errors.
    if (text && !inBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
