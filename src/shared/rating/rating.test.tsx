/*
 * Checks how a rating turns into the width of the filled part, including values that are out of
 * range or no number.
 */
import { render, screen, within } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { StarRating } from '.';

test.each([
  [3.5, '70%'],
  [0.1, '2%'],
  [7, '100%'],
  [-1, '0%'],
  [Number.NaN, '0%'],
  [undefined, '0%'],
])('a rating of %p fills %s of the stars', (rating, width) => {
  render(<StarRating rating={rating} small />);
  const stars = screen.getByRole('img');
  expect(StyleSheet.flatten(stars.props.style)).toEqual({ width: 70, height: 14 });
  // The clip has no role or label, so it is found by its style.
  const clip = within(stars)
    .UNSAFE_getAllByType(View)
    .map((view) => StyleSheet.flatten(view.props.style))
    .find((style) => style?.overflow === 'hidden' && style.position === 'absolute');
  expect(clip?.width).toBe(width);
});
