/*
 * Frames an edit form in a modal panel with a heading and a Done button above the caller's
 * children. Done and the panel share one close callback, and no visibility state is kept here, so
 * the box stays open until the caller passes visible as false.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ModalPanel } from '@/shared/modal';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { modalPanelStyle } from '../modalPanelStyle';

export interface EditBoxProps {
  visible: boolean;
  close: () => void;
}

export function EditBox({ title, visible, close, children }: EditBoxProps & { title: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <ModalPanel isVisible={visible} close={close} useScaleAnimation style={styles.box}>
      <View style={styles.top}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Button label="Done" small onPress={close} />
      </View>
      {children}
    </ModalPanel>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  box: modalPanelStyle(colors),
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...text.value, flex: 1 },
}));
