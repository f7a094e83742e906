import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TAB_BAR_HEIGHT } from '@/shared/home';
import { ModalPanel } from '@/shared/modal';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props {
  open: boolean;
  title: string;
  onClose: () => void;
  bounces?: boolean;
  children: ReactNode;
}

/** A modal box with a title and a close button. Its content is rendered only while it is open. */
export function Panel({ open, title, onClose, bounces = false, children }: Props) {
  const styles = useSheet(sheet);
  return (
    <ModalPanel isVisible={open} close={onClose} useScaleAnimation style={styles.box}>
      <View style={styles.header}>
        <Picture name="nav/places_icon.png" style={styles.icon} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Touchable label={`Close ${title}`} onPress={onClose} hitSlop={12}>
          <Text allowFontScaling={false} style={styles.cross}>
            ×
          </Text>
        </Touchable>
      </View>
      <ScrollView bounces={bounces} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </ModalPanel>
  );
}

const sheet = defineSheet(({ colors, text, pick }) => {
  const { windowWidth, windowHeight } = getSizes();
  return {
    box: {
      width: Math.min(windowWidth - 20, 460),
      // One `TAB_BAR_HEIGHT` is for the home screen's tab bar below the panel. The other one leaves a margin above and
      // below the panel.
      maxHeight: windowHeight - 2 * TAB_BAR_HEIGHT - 8,
      borderRadius: 24,
      overflow: 'hidden',
      backgroundColor: pick('#0f1a27', '#fff'),
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingHorizontal: GUTTER,
      paddingVertical: 14,
      borderBottomWidth: 1,
      borderColor: colors.hairline,
    },
    icon: iconStyle(24, colors.selected),
    title: { ...text.heading, flex: 1 },
    cross: { ...text.body, fontSize: 30, lineHeight: 32, color: colors.textMuted },
    content: { gap: 20, padding: GUTTER - 4 },
  };
});
