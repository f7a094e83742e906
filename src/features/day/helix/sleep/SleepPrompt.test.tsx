import { fireEvent, render, screen } from '@testing-library/react-native';
import { SleepPrompt } from './SleepPrompt';

const question = 'Do you want to save this time as sleep?';

test.each([
  [27_000, 40, '7.5 hours', false],
  [28_800, 71, '8 hours', true],
  [2700, 100, '45 minutes', true],
])('%d seconds at %d %% of the day', (duration, percent, shown, asks) => {
  render(<SleepPrompt sleepAi={{ duration }} percent={percent} />);
  screen.getByText(`You were still for ${shown} at night`);
  expect(screen.queryAllByText(question)).toHaveLength(asks ? 1 : 0);
});

test('the night can be saved, adjusted or opened, and not adjusted while it is being saved', () => {
  const [edit, save, adjust] = [jest.fn(), jest.fn(), jest.fn()];
  const night = { duration: 27_000 };
  const handlers = { handleSleepEdit: edit, handleSleepSave: save, handlePredictedSleepEdit: adjust };
  render(<SleepPrompt sleepAi={night} percent={100} {...handlers} />);
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect([edit.mock.calls, save.mock.calls.length, adjust.mock.calls.length]).toEqual([[[night]], 1, 1]);
  screen.rerender(<SleepPrompt sleepAi={night} percent={100} startedSleepSave />);
  screen.getByText('Saving...');
  expect(screen.queryByText('Adjust')).toBeNull();
});
