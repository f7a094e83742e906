import { act, fireEvent, screen } from '@testing-library/react-native';
import { doScreensPreventReload } from '@/platform/frame/preventReload';

/** The text that is typed into each field. Number fields accept it, too. */
const TYPED = '77';

/** Search fields are left out: their text is quickly typed again. */
const fields = () => screen.queryAllByDisplayValue(/^/).filter(({ props }) => props.returnKeyType !== 'search');
const isShown = () => screen.queryAllByDisplayValue(TYPED).length > 0;

const adviceFor = (label: string) =>
  `A text typed into "${label}" is lost when the app is reset in the background. Keep it with useDraft, or call ` +
  'usePreventReload. If the field is only for searching, give it returnKeyType="search".';

/**
 * Types into each field of the open screen. Returns a message for each text that would be lost if the app was reset after
 * some minutes in the background, as on iOS. The stores survive a reset: a text that is stored while it is typed is there
 * when the screen opens again.
 */
export async function findInputLostInBackground(open: () => Promise<void>): Promise<string[]> {
  const lost: string[] = [];
  const reopen = () => {
    screen.unmount();
    return open();
  };
  for (let index = 0; index < fields().length; index++) {
    // The text in the previous field already prevents a reset. To find out whether this field does so too, it needs a fresh
    // screen.
    if (doScreensPreventReload()) await reopen();
    const field = fields()[index];
    if (!field) break;
    const { accessibilityLabel, placeholder } = field.props;
    await act(async () => fireEvent.changeText(field, TYPED));
    if (doScreensPreventReload() || !isShown()) continue;
    await reopen();
    if (!isShown()) lost.push(adviceFor(accessibilityLabel ?? placeholder));
  }
  return lost;
}
