import { screen } from '@testing-library/react-native';

const BROKEN = /\b(undefined|null|NaN|Infinity)\b|Invalid date|\[object Object\]/;

/** What is shown or read aloud with a missing value written into it. */
export function brokenTexts(): string[] {
  const everywhere = { includeHiddenElements: true };
  return [
    ...screen.queryAllByText(BROKEN, everywhere).map(({ props }) => String(props.children)),
    ...screen
      .queryAllByLabelText(BROKEN, everywhere)
      .map(({ props }) => props['aria-label'] ?? props.accessibilityLabel),
  ];
}
