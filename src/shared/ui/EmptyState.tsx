import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, useSheet } from '@/shared/styling';

interface Props {
  icon?: PictureName;
  title: string;
  /** Why there is nothing, or how something comes here. */
  message?: string;
  /** Buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Stands in the middle of the room that content would take. */
export function EmptyState({ icon, title, message, children, style }: Props) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.room, style]}>
      {icon && (
        <View style={styles.halo}>
          <View style={styles.disc}>
            <Picture name={icon} style={styles.icon} />
          </View>
        </View>
      )}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
      {children ? <View style={styles.actions}>{children}</View> : null}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  room: { ...centred, flexGrow: 1, paddingHorizontal: 32, paddingVertical: 40 },
  halo: { ...centred, ...circle(104), marginBottom: 22, borderWidth: 1, borderColor: colors.hairline },
  disc: { ...centred, ...circle(76), backgroundColor: colors.selectedSoft },
  icon: iconStyle(34, colors.selected),
  title: { ...text.heading, textAlign: 'center' },
  message: { ...text.detail, maxWidth: 300, marginTop: 8, textAlign: 'center' },
  actions: { marginTop: 26, gap: 6, minWidth: 180 },
}));
