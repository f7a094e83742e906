import { act, fireEvent, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { advanceTime } from '@/testing/openApp';

/** Requires `@/platform/alert` to be mocked. */
export const alertTitles = (): string[] => jest.mocked(alert).mock.calls.map(([title]) => title);

/** Presses a button of the latest alert. */
export async function answerAlert(text: string): Promise<void> {
  const button = jest.mocked(alert).mock.lastCall?.[2]?.find((each) => each.text === text);
  if (!button?.onPress) throw new Error(`The alert offers no "${text}"`);
  await act(async () => void button.onPress?.());
  await advanceTime(0);
}

export async function press(label: string | RegExp): Promise<void> {
  fireEvent.press(screen.getByLabelText(label));
  await advanceTime(0);
}

/** Advances the time in small steps, so that timers which are set by responses run too. */
export async function advanceTimeInSteps(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += 250) await advanceTime(250);
}
