import { NativeModules } from 'react-native';

interface AccessibilityManager {
  setAccessibilityContentSizeMultipliers(multipliers: Record<string, number>): void;
}

/** How much texts grow with the text size that a person has chosen. Only iPhones let an app decide. */
export const accessibilityManager: AccessibilityManager | undefined =
  NativeModules.AccessibilityManager?.setAccessibilityContentSizeMultipliers && NativeModules.AccessibilityManager;
