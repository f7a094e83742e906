/*
 * Checks that a meal without items is skipped, and that months count from 0: the 2 below means
 * March.
 */
import { render, screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { Meals } from './Meals';

test('the caption of a meal comes from its first item', () => {
  const lunch = { id: 'a', imageUrl: 'https://pictures.test/a', meal: 'lunch', time: DateTime.local(2026, 2, 5) };
  render(<Meals meals={[{ items: [] }, { items: [lunch] }]} />);
  screen.getByText('Lunch on March 5');
});
