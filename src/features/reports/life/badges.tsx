/*
 * Turns an account's creation time and admin status into a row of small labels. It is a plain
 * function without hooks or state, so it can be called conditionally, and its null result tells a
 * caller that there is nothing to show.
 */
import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { colors, fonts } from '@/shared/theme';

/**
 * Months count from 0, so this is midnight on 1 March 2015, local time. An account made at exactly
 * that moment gets no label.
 */
const FIRST_YEAR_ENDS = DateTime.local(2015, 2, 1);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  badge: {
    height: 18,
    borderRadius: 4,
    paddingHorizontal: 7,
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  violet: { backgroundColor: 'rgba(124,77,255,0.75)' },
  text: {
    color: colors.text,
    fontFamily: fonts.medium,
    fontSize: 9,
    lineHeight: 12,
    letterSpacing: 1.5,
    // `letterSpacing` also adds room after the last letter, which would push the text off centre.
    marginRight: -1.5,
  },
});

/** The labels that an account has earned, or nothing. */
export function renderBadges(user: User | null | undefined): ReactElement | null {
  // A failed check leaves false or undefined, which the filter removes. The labels double as React
  // keys and must stay unique.
  const badges = [
    user?.createdTime?.isBefore(FIRST_YEAR_ENDS) && { label: 'OG', style: [styles.badge, styles.violet] },
    UserHelpers.isAdmin(user) && { label: 'ADMIN', style: styles.badge },
  ].filter((badge) => !!badge);
  if (badges.length === 0) return null;
  return (
    <View style={styles.row}>
      {badges.map(({ label, style }) => (
        <View key={label} style={style}>
          <Text style={styles.text} allowFontScaling={false}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}
