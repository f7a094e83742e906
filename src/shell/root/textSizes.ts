import { accessibilityManager } from '@/platform/accessibility';

/**
 * The font scale for each of iOS's text sizes. In React Native's new architecture these values only set `fontScale`. The
 * texts themselves are scaled by React Native's own factors, up to the limit in babel.config.js.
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
