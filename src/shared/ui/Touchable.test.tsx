import { render, screen } from '@testing-library/react-native';
import { Touchable } from './Touchable';

test('a value that comes later is read with its button, on which a screen reader stays', () => {
  const handleRef = jest.fn();
  const show = (value?: string) => <Touchable ref={handleRef} label="Steps" value={value} />;
  render(show());
  screen.rerender(show('8,214'));
  expect(screen.getByRole('button', { name: 'Steps' })).toHaveAccessibilityValue({ text: '8,214' });
  expect(handleRef).toHaveBeenCalledTimes(1);
});
