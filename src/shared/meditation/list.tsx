/*
 * Draws the listed sessions as rows below each other, with an icon, a title, a duration and a
 * start label. The rows come from a fixed table, and a press goes through the same handler as in
 * the carousel.
 */
import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { handleMeditationPress, type SessionProps } from './carousel';
import { LISTED_SESSIONS } from './sessions';

/**
 * Takes `navigate` alone from the props, so listening counts passed by a caller have no effect
 * here. The divider is a top border that the row at index 0 skips, which keeps lines strictly
 * between rows. The label joins both texts, as in "Bedtime, 10 minutes", and the tests find rows
 * by it.
 */
export const renderList = ({ navigate }: SessionProps): ReactElement => (
  <View style={styles.list}>
    {LISTED_SESSIONS.map(({ slug, title, subtitle, icon }, index) => (
      <Touchable
        key={slug}
        label={`${title}, ${subtitle}`}
        style={[styles.row, index > 0 && styles.divider]}
        onPress={() => handleMeditationPress(navigate, slug)}
      >
        <Picture name={icon} style={styles.icon} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
        <View style={styles.start}>
          <Text style={styles.startText}>Start</Text>
        </View>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { marginBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 11 },
  divider: { borderTopWidth: 1, borderTopColor: 'rgba(205,225,255,0.1)' },
  icon: { width: 30, height: 30, marginRight: 14, tintColor: '#fff', opacity: 0.4 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 19, color: '#fff' },
  subtitle: { fontFamily: fonts.system, fontSize: 11, lineHeight: 15, color: 'rgba(205,225,255,0.6)' },
  start: { borderWidth: 1, borderColor: '#0f7aff', borderRadius: 15, paddingHorizontal: 16, paddingVertical: 5 },
  startText: { fontFamily: fonts.medium, fontSize: 13, color: '#4d9dff' },
});
