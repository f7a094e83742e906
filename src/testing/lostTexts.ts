import { act, fireEvent, screen } from '@testing-library/react-native';
import { doScreensPreventReload } from '@/platform/frame/preventReload';

/** Fields for numbers take it, too. */
const TYPED = '77';

/** What people search for is soon typed again. */
const fields = () => screen.queryAllByDisplayValue(/^/).filter(({ props }) => props.returnKeyType !== 'search');
const isShown = () => screen.queryAllByDisplayValue(TYPED).length > 0;

const adviceFor = (label: string) =>
  `What somebody types into "${label}" is lost when the app starts anew. Keep it with useDraft, or hold the screen with ` +
  'usePreventReload. If people only search with it, give it returnKeyType="search".';

/**
 * Types into each field of the open screen, and tells which of the texts would be gone after an iPhone was put aside for
 * some minutes. The stores outlast that: what is stored as it is typed stands there when the screen is opened again.
 */
export async function lostTexts(open: () => Promise<void>): Promise<string[]> {
  const lost: string[] = [];
  const reopen = () => {
    screen.unmount();
    return open();
  };
  for (let index = 0; index < fields().length; index++) {
    // The text in the field before holds the whole screen.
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
