import { accessibilityManager } from '@/platform/accessibility';

/**
 * How much the app's texts grow at each text size of the system. React Native's new architecture only tells `fontScale`
 * by this, and enlarges the texts themselves by factors of its own, up to the limit in babel.config.js.
 */
const MULTIPLIERS = {
  extraSmall: 0.95,
  small: 0.95,
  medium: 1,
  large: 1,
  extraLarge: 1.1,
  extraExtraLarge: 1.2,
  extraExtraExtraLarge: 1.3,
  accessibilityMedium: 1.4,
  accessibilityLarge: 1.4,
  accessibilityExtraLarge: 1.6,
  accessibilityExtraExtraLarge: 1.6,
  accessibilityExtraExtraExtraLarge: 1.6,
};

export const setTextSizes = () => accessibilityManager?.setAccessibilityContentSizeMultipliers(MULTIPLIERS);
