/*
 * Tells the user that access to photos is missing and what it is needed for. It neither asks for
 * the permission nor opens the settings: the button just calls `close`, and the user has to repeat
 * the action afterwards.
 */
import { Text } from 'react-native';
import { ModalPanel } from '@/shared/modal';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button, Spinner } from '@/shared/ui';
import { modalPanelStyle } from './modalPanelStyle';

/**
 * Each text completes the sentence "To ..., you must first grant", so it has to start with a verb.
 * The keys also form the `PhotoPurpose` type.
 */
const PURPOSES = { adding: 'add photos to cards', sharing: 'let the app save images to your phone or share them' };

/** What the user was doing when access to their photos turned out to be missing. */
export type PhotoPurpose = keyof typeof PURPOSES;

export function PhotoPermissionBox({
  purpose,
  visible,
  close,
}: {
  purpose: PhotoPurpose;
  visible: boolean;
  close: () => void;
}) {
  const styles = useSheet(sheet);
  return (
    <ModalPanel isVisible={visible} close={close} useScaleAnimation style={styles.box}>
      <Spinner />
      <Text
        style={styles.text}
      >{`To ${PURPOSES[purpose]}, you must first grant Quorvel access to photos & storage!`}</Text>
      <Text style={styles.hint}>
        Change permission in your device's app settings, then return here and try again...
      </Text>
      <Button label="Continue" onPress={close} />
    </ModalPanel>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  box: modalPanelStyle(colors),
  text: { ...text.heading, textAlign: 'center' },
  hint: { ...text.detail, textAlign: 'center' },
}));
