import { screen } from '@testing-library/react-native';

const BROKEN = /\b(undefined|null|NaN|Infinity)\b|Invalid date|\[object Object\]/;

/** Returns the texts and accessibility labels that contain a missing value, such as "undefined". */
export function findBrokenTexts(): string[] {
  const everywhere = { includeHiddenElements: true };
  return [
    ...screen.queryAllByText(BROKEN, everywhere).map(({ props }) => String(props.children)),
    ...screen
      .queryAllByLabelText(BROKEN, everywhere)
      .map(({ props }) => props['aria-label'] ?? props.accessibilityLabel),
  ];
}
