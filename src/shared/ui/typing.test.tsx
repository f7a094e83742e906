import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { typeOnIphone } from '@/testing/iphoneKeyboard';
import { Button } from './Button';
import { Input } from './form';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

function Diary({ onStore }: { onStore: (text: string) => void }) {
  const [text, setText] = useState('');
  const store = () => {
    onStore(text);
    setText('');
  };
  return (
    <>
      <Input label="Dish" value={text} onChangeText={setText} onSubmitEditing={store} />
      <Button label="Save" onPress={store} />
      <Button label="Send" keepsKeyboard onPress={store} />
    </>
  );
}

type Keyboard = ReturnType<typeof typeOnIphone>;
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each<[string, (keyboard: Keyboard) => unknown, boolean]>([
  ['"done"', ({ done }) => done(), false],
  ['a button', () => tap('Save'), false],
  ['a double tap on one', () => [tap('Save'), tap('Save')], false],
  ['a button of a chat', () => tap('Send'), true],
])('a word that iOS autocorrects after %s is stored once, in its corrected form', (_, submit, goesOn) => {
  const onStore = jest.fn();
  render(<Diary onStore={onStore} />);
  const keyboard = typeOnIphone('Dish', 'Spagetti', 'Spaghetti');
  submit(keyboard);
  // After a press on a button, iOS reports the corrected word within the first 60 ms. The app handles the press within the
  // second 60 ms. React has to render the corrected word in between, so there are two calls of `act`.
  for (const ms of [60, 60]) act(() => jest.advanceTimersByTime(ms));
  expect(onStore.mock.calls).toEqual([['Spaghetti']]);
  expect(screen.getByLabelText('Dish')).toHaveDisplayValue('');
  expect(keyboard.isOpen).toBe(goesOn);
});
