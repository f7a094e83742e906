import { render, screen } from '@testing-library/react-native';
import { Touchable } from './Touchable';

test('a button whose value arrives later is read with it, and keeps the screen reader’s focus', () => {
  const handleRef = jest.fn();
  const show = (value?: string) => <Touchable ref={handleRef} label="Steps" value={value} />;
  render(show());
  screen.rerender(show('8,214'));
  expect(screen.getByRole('button', { name: 'Steps' })).toHaveAccessibilityValue({ text: '8,214' });
  expect(handleRef).toHaveBeenCalledTimes(1);
});
