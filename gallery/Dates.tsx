/*
 * Shows the date picker twice, once empty and once with a date already set. The first reports each
 * choice through setDate, and the line below it repeats the dateString it was given; the second
 * ignores what is chosen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GDatePicker } from '@/features/tracking/profile/datepicker';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

export default function Dates({ light }: SectionProps) {
  // Starts empty, which the line below the picker shows as "no date" until the first report
  // arrives.
  const [date, setDate] = useState('');
  return (
    <>
      <Specimen name="GDatePicker">
        <View style={styles.ground}>
          <GDatePicker
            yearStart={1920}
            yearEnd={2004}
            title="When were you born?"
            explanation="Your age sets the ranges that your heart rate and sleep are graded by."
            setDate={({ dateString }) => setDate(dateString)}
          />
        </View>
        <Text style={[styles.heard, { color: (light ? lightColors : colors).text }]}>Heard: {date || 'no date'}</Text>
      </Specimen>
      <Specimen name="GDatePicker with a date">
        <View style={styles.ground}>
          <GDatePicker month={3} day={5} year={1990} yearStart={1920} yearEnd={2004} setDate={() => undefined} />
        </View>
      </Specimen>
    </>
  );
}

/**
 * The ground behind the pickers stays blue in both themes, while the colour of the heard line is
 * added inline because it depends on light.
 */
const styles = StyleSheet.create({
  ground: { padding: 14, borderRadius: 16, backgroundColor: '#1c4a6b' },
  heard: { fontFamily: fonts.medium, fontSize: 15 },
});
