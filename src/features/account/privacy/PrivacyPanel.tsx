/*
 * Shows a modal in which the user decides which kinds of personal data friends may see. The parent
 * owns the visibility and passes in the current flags; the panel itself writes the changes, one
 * flag per tap, so closing it neither saves nor discards anything.
 */
import { ScrollView, Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { VaultConfiguration } from '@/core/user/records';
import { ModalPanel } from '@/shared/modal';
import { defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { useSaveVaultConfiguration } from '../parts/preferences';
import { type BooleanSetting, SettingColumns } from './SettingColumns';

/**
 * The first label shows while a flag is clear and hides the item from friends when pressed; the
 * second undoes that.
 */
const MOVES = { set: 'Move to Vuvid', clear: 'Move to Profile' };

const ROWS: BooleanSetting[] = [
  { label: 'Your Places', flag: 'hideVisit', ...MOVES },
  { label: 'Your Weight', flag: 'hideWeight', ...MOVES },
  { label: 'Productivity', flag: 'hideComputer', ...MOVES },
  { label: 'Your Age', flag: 'hideAge', ...MOVES },
];

/**
 * While vault is undefined, each flag reads as clear, so all cards stand under "FRIENDS CAN SEE".
 */
interface Props {
  isVisible: boolean;
  vault: VaultConfiguration | undefined;
  close: () => void;
}

/** The settings for what friends may see. */
export function PrivacyPanel({ isVisible, vault, close }: Props) {
  const styles = useSheet(sheet);
  // SettingColumns calls change with the flags alone, so there is no callback for the busy case:
  // unlike on the notification screen, a tap during a pending write is passed on rather than
  // answered with an alert.
  const { busy, change } = useSaveVaultConfiguration();
  return (
    <ModalPanel isVisible={isVisible} close={close} style={styles.panel}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          Custom Vuvid Privacy
        </Text>
        <Text style={styles.explanation}>
          {
            'You can move things from your profile to your Vuvid if you don’t want anyone else to be able to access it, even friends on Quorvel. You\u00a0will\u00a0still be able to\u00a0see\u00a0all of your own info when it is in your Vuvid!'
          }
        </Text>
        <SettingColumns
          headings={['FRIENDS CAN SEE', 'ONLY YOU SEE']}
          rows={ROWS}
          vault={vault}
          setColor="#b85f12"
          busy={busy}
          onChange={change}
        />
        <Button label="Continue" onPress={close} />
      </ScrollView>
    </ModalPanel>
  );
}

/**
 * The height limit leaves a margin on short windows, where the content scrolls instead: a window
 * 800 high allows 736. The explanation switches font size and line height together, as a pair.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: {
    width: '94%',
    maxHeight: 0.92 * getSizes().windowHeight,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  content: { gap: ifSmall(12, 18), padding: ifSmall(12, 18), paddingTop: ifSmall(16, 24) },
  title: { ...text.value, fontSize: ifSmall(20, 24), textAlign: 'center' },
  explanation: { ...text.detail, ...ifSmall(textSize(13, 17), textSize(15, 21)), textAlign: 'center' },
}));
