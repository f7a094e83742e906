import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { CardData } from '../CardProps';
import { CardText } from '../parts/CardText';
import { band, pt, S } from '../parts/measures';
import { Dot, dotLooks, MonthGrid } from '../range/dots';

export type Purpose = 'steps' | 'runs' | 'bikes' | 'gyms' | 'computer';

interface Props extends Pick<CardData, `${Purpose}Data`> {
  purpose: Purpose;
  start: DateTime;
}

const MONTH = (S - 24) / 3 - 20;

/** Twelve months in which every day is a dot. */
export function YearCalendar({ purpose, start, ...data }: Props) {
  const [months] = useState(() =>
    Array.from({ length: 12 }, (_, index) => {
      const first = start.set('month', index);
      return { name: first.format('MMMM').toUpperCase(), days: TextUtils.getDayRange(first, first.endOf('month')) };
    }),
  );
  const lookOf = (date: string) =>
    purpose === 'computer'
      ? dotLooks.computer(data.computerData?.[date])
      : dotLooks[purpose](data[`${purpose}Data`]?.[date] ?? 0);
  return (
    <View style={styles.year}>
      {months.map(({ name, days }) => (
        <View key={name} style={styles.month}>
          <CardText color="#7f97a3" flat style={styles.name}>
            {name}
          </CardText>
          <MonthGrid days={days} width={MONTH} cellHeight={MONTH / 11}>
            {({ date }) => <Dot size={MONTH / 12} {...lookOf(date)} />}
          </MonthGrid>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  year: { ...band(pt(80), S - pt(88), 12), flexDirection: 'row', flexWrap: 'wrap' },
  month: { width: '33.33%', height: '25%', alignItems: 'center' },
  name: { fontSize: 8, lineHeight: 13, letterSpacing: 1.5 },
});
