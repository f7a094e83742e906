import { act, fireEvent, screen } from '@testing-library/react-native';
import * as backButton from '@/platform/backButton';
import { doScreensPreventReload } from '@/platform/frame/preventReload';

/** The text that is typed into each field. Number fields accept it, too. */
const TYPED = '77';

/** Search fields are left out: their text is quickly typed again. */
const fields = () => screen.queryAllByDisplayValue(/^/).filter(({ props }) => props.returnKeyType !== 'search');
const isShown = () => screen.queryAllByDisplayValue(TYPED).length > 0;

const adviceFor = (label: string) =>
  `A text typed into "${label}" is lost when the user leaves the screen. Give useDraft a key, or ask with ` +
  'useAskBeforeLeaving. If the field is only for searching, give it returnKeyType="search".';

/**
 * Types into each field of the open screen, leaves the screen and comes back. Returns a message for each text that is gone
 * then, unless the screen asks before it closes. A number field may lose its text then. But it must call
 * `usePreventReload`, because on iOS the home screen closes all screens after some minutes in the background.
 */
export async function findLostInput(open: () => Promise<void>): Promise<string[]> {
  const listen = jest.spyOn(backButton, 'onBackPress');
  const lost: string[] = [];
  for (let index = 0; index < fields().length; index++) {
    const field = fields()[index];
    if (!field) break;
    const { accessibilityLabel, placeholder, inputMode, value } = field.props;
    listen.mockClear();
    await act(async () => fireEvent.changeText(field, TYPED));
    // A screen that asks before it closes starts to listen to the back button when it has something to lose.
    const asks = listen.mock.calls.length > 0;
    const isProtected = inputMode === 'decimal' ? doScreensPreventReload() : asks;
    screen.unmount();
    await open();
    if (!isShown() && !isProtected) lost.push(adviceFor(accessibilityLabel ?? placeholder));
    // Empties the field again, so that the text in the next one is not taken for this one.
    const sameField = fields()[index];
    if (sameField && isShown()) await act(async () => fireEvent.changeText(sameField, value));
  }
  return lost;
}
