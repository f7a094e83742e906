/*
 * Checks the labels drawn for accounts made on either side of the 2015 limit, and the age at which
 * an account counts as a few weeks old.
 */
import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { DateTime, now } from '@/core/time';
import { UserHelpers } from '@/core/user/UserHelpers';
import { renderBadges } from './badges';

test.each([
  ['in February 2015, an administrator', DateTime.local(2015, 1, 28, 23), ['admin'], ['OG', 'ADMIN']],
  ['on 1 March 2015', DateTime.local(2015, 2, 1), ['coach'], []],
  ['at no known time', undefined, undefined, []],
])('the badges of an account made %s', (_, createdTime, tags, expected) => {
  render(<View>{renderBadges({ createdTime, tags })}</View>);
  // `queryAllByText` returns an empty list when nothing matches, where `getAllByText` would throw
  // and fail the rows that expect no badges.
  expect(screen.queryAllByText(/./).map((badge) => badge.props.children)).toEqual(expected);
});

test.each([
  [19, false],
  [21, true],
])('after %i days an account is a few weeks old: %s', (days, expected) => {
  expect(UserHelpers.isFewWeeksOld({ createdTime: now().subtract(days, 'days') })).toBe(expected);
});
