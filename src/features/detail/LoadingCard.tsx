/*
 * Stands in for a card while its data loads, at the same size, so that nothing moves when the real
 * one replaces it. It names what is being loaded and, for a year, adds a bar that grows with the
 * number of months fetched.
 */
import { Text, View } from 'react-native';
import { NBSP } from '@/features/cards/entries/words';
import { RemoteImage } from '@/platform/RemoteImage';
import { CARD_SIZE } from '@/shared/cards';
import { defineSheet, fill, square, useSheet } from '@/shared/styling';
import { Spinner } from '@/shared/ui';
import type { DetailSubject } from './data/subject';
import { MONTHS_PER_YEAR } from './data/year';

/**
 * Used for the track as well as for the filled part, so the two agree: with half of the months
 * fetched, the filled part is 0.5 * 220 = 110 wide.
 */
const BAR = 220;

interface Props {
  subject: DetailSubject;
  background?: string;
  monthsFetched: number;
}

export function LoadingCard({ subject: { period, date, title }, background, monthsFetched }: Props) {
  const styles = useSheet(sheet);
  // Builds the wording for every period and picks one. A week without a title, or with an empty
  // one, is called "week".
  const what = {
    day: 'day',
    week: title || 'week',
    month: date.format('MMMM'),
    year: `everything you did in ${date.format('YYYY')}`,
    event: 'workout',
  }[period];
  return (
    <View style={styles.card}>
      {background ? (
        <RemoteImage source={{ uri: background }} resizeMode="cover" blurRadius={8} style={styles.ground} />
      ) : null}
      <Spinner color="#fff" />
      <Text style={styles.text}>{`Loading${NBSP}${what}...`}</Text>
      {period === 'year' && (
        <View
          accessible
          role="progressbar"
          aria-label="Months"
          aria-valuemin={0}
          aria-valuemax={MONTHS_PER_YEAR}
          aria-valuenow={monthsFetched}
          style={styles.bar}
        >
          <View style={[styles.filled, { width: (monthsFetched / MONTHS_PER_YEAR) * BAR }]} />
        </View>
      )}
    </View>
  );
}

/**
 * The blurred picture is drawn at 30% over the raised background colour, which keeps the text in
 * front of it readable.
 */
const sheet = defineSheet(({ colors, text }) => ({
  card: {
    ...square(CARD_SIZE),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    overflow: 'hidden',
    backgroundColor: colors.backgroundRaised,
  },
  ground: { ...fill, opacity: 0.3 },
  text: { ...text.label, paddingHorizontal: 20, textAlign: 'center' },
  bar: { width: BAR, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.hairline },
  filled: { height: 6, borderRadius: 3, backgroundColor: colors.selected },
}));
