/*
 * Checks the order of arrow and bubble: an upward arrow comes first and moves the bubble to index
 * 1, otherwise it stays at 0.
 */
import { render, screen } from '@testing-library/react-native';
import { renderTooltip } from '.';

test.each([
  ['up', 2, 1],
  ['down', 2, 0],
  [undefined, 1, 0],
] as const)('with the arrow %p', (arrow, parts, bubbleAt) => {
  render(renderTooltip('Tap to share', { top: 4 }, undefined, arrow, 'left'));
  const hint = screen.toJSON();
  expect(hint).toHaveProperty('children.length', parts);
  expect(hint).toHaveProperty(`children.${bubbleAt}.children.0.children`, ['Tap to share']);
});
