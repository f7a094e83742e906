/*
 * Lays out the small parts that cards are built from: time ticks, service icons and step colours.
 * Everything comes from calls to the card layout helpers with fixed samples, so no store or
 * network data is needed. Each list is mapped to a row of variants to compare by eye.
 */
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import { CardLayoutHelpers as Helpers } from '@/shared/cards';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const services = ['healthkit', 'google', 'fitbit', 'withings', 'strava', 'oura', 'garmin', 'samsung', 'quorvel'];
/**
 * Each count is drawn three times: in its own text colour, then on its tint and on its full
 * colour, both with the theme's normal text.
 */
const steps = [1200, 4000, 7000, 9000, 16_000, 21_000];

/**
 * Seven o'clock today, so the spread ticks below run from 7:00 to 7:50.
 */
const morning = now().startOf('day').add(7, 'hours');

/**
 * Among the tick kinds, only "long" gets the taller axis and a bottom edge, and only "numbers"
 * passes true as the last argument. For the others the style condition gives false, which React
 * Native skips. The two icon rows swap their flags: the first passes false and true, the second
 * true and false.
 */
export default function CardParts({ light }: SectionProps) {
  const ink = { color: (light ? lightColors : colors).text };
  return (
    <>
      <Specimen name="renderTimeTicks: arrows, arrows-up, line-up, long, numbers">
        {['arrows', 'arrows-up', 'line-up', 'long', 'numbers'].map((kind) => (
          <View key={kind} style={[styles.axis, kind === 'long' && styles.tall]}>
            {Helpers.renderTimeTicks(kind, true, [styles.atTop, kind === 'long' && { bottom: 6 }], kind === 'numbers')}
          </View>
        ))}
      </Specimen>
      <Specimen name="renderSpreadTimeTicks">
        <View style={styles.axis}>
          {Helpers.renderSpreadTimeTicks('arrows-down', morning, morning.add(50, 'minutes'), styles.atTop)}
        </View>
      </Specimen>

      <Specimen name="renderIcon: as it is, bright, bigger">
        {[false, true].map((bigger) => (
          <View key={String(bigger)} style={styles.row}>
            {services.map((service) => (
              <View key={service}>{Helpers.renderIcon(service, bigger, !bigger)}</View>
            ))}
          </View>
        ))}
      </Specimen>
      <Specimen name="getStepsTextColor, getStepsTintColor, getStepsColorHex">
        {steps.map((count) => (
          <View key={count} style={styles.row}>
            <Text style={[styles.count, { color: Helpers.getStepsTextColor(count) }]}>{count}</Text>
            <Text style={[styles.count, ink, { backgroundColor: Helpers.getStepsTintColor(count) }]}>{count}</Text>
            <Text style={[styles.count, ink, { backgroundColor: Helpers.getStepsColorHex(count) }]}>{count}</Text>
          </View>
        ))}
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  axis: { height: 40, backgroundColor: '#1c3042' },
  tall: { height: 130 },
  atTop: { top: 6 },
  count: { fontFamily: fonts.bold, fontSize: 16, width: 80, paddingHorizontal: 6, paddingVertical: 2 },
});
