import { StyleSheet, Text, View } from 'react-native';
import { dictionary } from '@/core/dictionary';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { CardLayoutHelpers as Helpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { StatCardStyles as card, S } from '@/shared/statcard';
import { colors, daylight, fonts } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const data = {
  computer: {},
  heart: { latest: { bpm: 64 }, max: { bpm: 150 } },
  steps: { count: 7400 },
  weights: [1],
  visits: [1],
};
const layouts = ['computer1', 'heart_latest', 'steps1', 'weight_latest', 'steps2', 'week', 'year', 'map1', 'heart1'];
const backgrounds = [Helpers.renderHexBackground, Helpers.renderHelixBackground, Helpers.renderGlowBackground];
const services = ['healthkit', 'google', 'fitbit', 'withings', 'strava', 'oura', 'garmin', 'samsung', 'quorvel'];
const steps = [1200, 4000, 7000, 9000, 16_000, 21_000];
const refresh = () => alert('Pressed');
const accounts = Object.assign(dictionary<object>(), { fitbit: {} });

const morning = now().startOf('day').add(7, 'hours');

export default function CardParts({ light }: SectionProps) {
  const ink = { color: (light ? daylight : colors).text };
  return (
    <>
      <Specimen name="getBackgroundStyles, getWatermarkTint: the tones of layouts with data">
        <View style={styles.row}>
          {layouts.map((layout) => (
            <Small key={layout}>
              <View style={[card.container, card.backgroundCard, Helpers.getBackgroundStyles(false, layout, data)]}>
                <Picture
                  name="gradients/gradient_radial_dirty.png"
                  style={[card.backgroundGradientImage, Helpers.getBackgroundStyles(true, layout, data)]}
                />
                <Picture
                  name="watermark_rings.png"
                  style={[card.watermarkRings, Helpers.getWatermarkTint(layout, data)]}
                />
                <Picture name="watermark.png" style={[card.watermarkG, Helpers.getWatermarkGTint(layout, data)]} />
              </View>
            </Small>
          ))}
        </View>
      </Specimen>
      <Specimen name="renderHexBackground, renderHelixBackground, renderGlowBackground">
        <View style={styles.row}>
          {backgrounds.map((render) => (
            <Small key={render.name}>
              <View style={card.container}>{render()}</View>
            </Small>
          ))}
        </View>
      </Specimen>

      <Specimen name="renderTimeTicks: arrows, arrows-up, line-up, long, numbers">
        {['arrows', 'arrows-up', 'line-up', 'long', 'numbers'].map((kind) => (
          <View key={kind} style={[styles.axis, kind === 'long' && styles.tall]}>
            {Helpers.renderTimeTicks(kind, true, styles.atTop, kind === 'numbers')}
          </View>
        ))}
      </Specimen>
      <Specimen name="renderSpreadTimeTicks, renderSleepTimeTicks, renderHours">
        <View style={styles.axis}>
          {Helpers.renderSpreadTimeTicks('arrows-down', morning, morning.add(50, 'minutes'), styles.atTop)}
        </View>
        <View style={styles.axis}>
          {Helpers.renderSleepTimeTicks('arrows-up', morning.subtract(8, 'hours'), morning, styles.atTop)}
        </View>
        <View style={[styles.axis, styles.lightAxis]}>{Helpers.renderHours()}</View>
      </Specimen>

      {[
        Helpers.renderEmptyComputer(),
        Helpers.renderUnconfiguredComputer(refresh),
        Helpers.renderEmptyHeart(refresh),
        Helpers.renderEmptySteps(refresh, accounts, 'today'),
        Helpers.renderEmptyWeight(refresh),
        Helpers.renderLoading(),
      ].map((state, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
        <View key={index} style={[card.backgroundCard, card.backgroundCardBlack, styles.wide]}>
          {state}
        </View>
      ))}

      <Specimen name="renderIcon: as it is, bright, bigger">
        {[false, true].map((bigger) => (
          <View key={String(bigger)} style={styles.row}>
            {services.map((service) => (
              <View key={service}>{Helpers.renderIcon(service, bigger, !bigger)}</View>
            ))}
          </View>
        ))}
      </Specimen>
      <Specimen name="getStepsTextColor, getStepsBackgroundColor, getStepsColorHex">
        {steps.map((count) => (
          <View key={count} style={styles.row}>
            <Text style={[styles.count, { color: Helpers.getStepsTextColor(count) }]}>{count}</Text>
            <Text style={[styles.count, ink, { backgroundColor: Helpers.getStepsBackgroundColor(count) }]}>
              {count}
            </Text>
            <Text style={[styles.count, ink, { backgroundColor: Helpers.getStepsColorHex(count) }]}>{count}</Text>
          </View>
        ))}
      </Specimen>
    </>
  );
}

function Small({ children }: { children: React.ReactNode }) {
  return (
    <View style={styles.swatch}>
      <View style={styles.small}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  swatch: { width: 112, height: 112, overflow: 'hidden', borderRadius: 8 },
  small: { transform: [{ scale: 112 / S }], transformOrigin: 'top left' },
  axis: { height: 40, backgroundColor: '#1c3042' },
  lightAxis: { backgroundColor: '#a5b6c2' },
  tall: { height: 130 },
  atTop: { top: 6 },
  wide: { marginHorizontal: -14 },
  count: { fontFamily: fonts.bold, fontSize: 16, width: 80, paddingHorizontal: 6, paddingVertical: 2 },
});
