/*
 * Draws a column of buttons that lead away from a report, on a backdrop that depends on `light`
 * and `color`. The inner functions `button` and `icon` give the entries one common look, and a
 * press calls either `navigate` or, for the insights feed, a user action.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import type { PictureName } from '@/pictures';
import { FallbackImage } from '@/shared/image';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { DayReportProps } from './types';

interface Props extends Pick<DayReportProps, 'viewer' | 'color' | 'light'> {
  navigate: Navigation['navigate'];
}

/**
 * Sent along with each navigation from these buttons, so that the target screen can tell where the
 * user came from.
 */
const FROM_HERE = { from: 'reports' };

/** The buttons below a report, which open older data and settings. */
export function ReportBottomButtons({ viewer, color, light, navigate }: Props) {
  const styles = sheet(light);
  // A plain function that returns elements, not a component, so it can be called inside
  // conditions. The text is also the label of the touchable, and the picture may be null, which
  // leaves the text alone in the row.
  const button = (text: string, picture: ReactNode, onPress: () => void) => (
    <Touchable label={text} onPress={onPress} style={styles.button}>
      {picture}
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
  const icon = (name: PictureName) => <Picture name={name} tint="#ffffff" style={styles.icon} />;
  // The first button needs more than 30 days since signup: it is absent at 30 and appears at 31. A
  // missing count is taken as 0 and hides it too. The account button has no picture if the user
  // has no photo.
  return (
    <View style={[styles.backdrop, color === 'dark' && styles.dark]}>
      {(viewer.daysSinceSignup ?? 0) > 30 &&
        button('Switch to the new insights feed!', icon('nav/reports_icon.png'), UserActionCreators.joinAlgo)}
      {button('Older reports in Time Machine', icon('icons/icon_clock.png'), () => navigate('TimeMachine', FROM_HERE))}
      {button('Customize Your Experience', icon('nav/settings_icon.png'), () => navigate('Customize', FROM_HERE))}
      {button(
        'Your Account',
        viewer.photoUrl ? <FallbackImage source={{ uri: viewer.photoUrl }} style={styles.photo} /> : null,
        () => navigate('Account', FROM_HERE),
      )}
    </View>
  );
}

/**
 * `dark` replaces just the background of `backdrop`, because it comes later in the style array.
 */
const sheet = defineSheet(({ pick }) => ({
  backdrop: {
    minHeight: 300,
    marginTop: 28,
    paddingTop: 28,
    paddingHorizontal: 20,
    paddingBottom: 60,
    gap: 10,
    backgroundColor: pick('#14293c', '#2f5f80'),
  },
  dark: { backgroundColor: '#0b151f' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 58,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.09)',
  },

  icon: { width: 26, height: 26 },
  photo: { width: 42, height: 42, borderRadius: 21 },
  text: { flex: 1, fontFamily: fonts.medium, fontSize: 17, color: '#ffffff' },
}));
