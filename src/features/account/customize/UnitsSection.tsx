/*
 * Lets the user pick one of four unit systems and shows below the buttons what the selected system
 * means for distance, weight and weather. One table supplies the buttons, the flags and the
 * summary. A press goes through the shared saving of display preferences, and the selection
 * changes only when a new `stored` value comes back from the parent. While a save is under way the
 * summary is dimmed, and another press on different units is answered with an alert.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { Units } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { useSaveDisplayPreferences } from '../parts/preferences';
import { OptionButton, OptionGroup, TitledSection } from './options';

/**
 * The order has to match the `measures` arrays in `SYSTEMS`, because the summary pairs them by
 * index. For 'canada', index 1 pairs WEIGHT with Pounds.
 */
const MEASURES = ['DISTANCE', 'WEIGHT', 'WEATHER'];

// biome-ignore format: a table
const SYSTEMS: { units: Units; flag: string; subtitle: string; measures: string[] }[] = [
  { units: 'imperial', flag: 'US', subtitle: 'Miles, pounds, fahrenheit', measures: ['Miles', 'Pounds', '°F'] },
  { units: 'metric', flag: 'EU', subtitle: 'Kilometers, kilograms, celsius', measures: ['Kilometers', 'Kilograms', '°C'] },
  { units: 'canada', flag: 'CA', subtitle: 'Kilometers, pounds, celsius', measures: ['Kilometers', 'Pounds', '°C'] },
  { units: 'british', flag: 'GB', subtitle: 'Miles, kilograms, and celsius', measures: ['Miles', 'Kilograms', '°C'] },
];

/**
 * `stored` is undefined if the user has never chosen units. The default units are selected then, but a press on them is
 * still sent.
 */
export function UnitsSection({ stored }: { stored: Units | undefined }) {
  const styles = useSheet(sheet);
  const display = useSaveDisplayPreferences();
  // An undefined or unknown value falls back to the first row, imperial, so the order of `SYSTEMS`
  // decides the default. The result is an element of that array, which is why the comparisons with
  // `===` below work.
  const inForce = SYSTEMS.find(({ units }) => units === stored) ?? SYSTEMS[0];
  const changeUnits = (units: Units) => {
    // Compares with `stored` and not with `inForce`, which would swallow the first press on the
    // default. With nothing stored, a press on Imperial is sent; with 'metric' stored, a press on
    // Metric does nothing. The callback runs instead of a save while an earlier one is still
    // pending.
    if (units !== stored) display.change({ units }, () => alert('Currently switching', 'Please wait'));
  };

  // The buttons are not disabled during a save, so a further press can reach the alert.
  // `aria-busy` tells screen readers what the dimmed summary shows to the eye.
  return (
    <TitledSection title="Units" subtitle="Preferences for distance & weight display">
      <OptionGroup>
        {SYSTEMS.map((system) => (
          <OptionButton
            key={system.units}
            label={TextUtils.titleCase(system.units)}
            selected={system === inForce}
            onPress={() => changeUnits(system.units)}
            style={styles.system}
          >
            <RemoteImage
              alt=""
              source={{ uri: `${settings.mediaHost}images/places/flags/${system.flag}.png` }}
              style={styles.flag}
            />
            <Text style={styles.name}>{TextUtils.titleCase(system.units)}</Text>
            <Text style={[styles.subtitle, system === inForce && styles.bright]}>{system.subtitle}</Text>
          </OptionButton>
        ))}
      </OptionGroup>
      <View aria-busy={display.busy} style={[styles.summary, display.busy && styles.waiting]}>
        {MEASURES.map((measure, index) => (
          <View key={measure} style={styles.column}>
            <Text style={styles.measure}>{measure}</Text>
            <Text style={styles.unit}>{inForce?.measures[index]}</Text>
          </View>
        ))}
      </View>
    </TitledSection>
  );
}

/**
 * `system` replaces the centring of the shared option style, so the flags line up at the top even
 * when the subtitles wrap to different numbers of lines. The summary columns share the width
 * equally through `flex: 1`.
 */
const sheet = defineSheet(({ colors, text }) => ({
  system: { justifyContent: 'flex-start', gap: 4, paddingVertical: 14 },
  flag: { width: 39, height: 26, marginBottom: 4, borderRadius: 5 },
  name: { ...text.value, ...textSize(ifSmall(11, 14), 18) },
  subtitle: { ...text.caption, ...textSize(ifSmall(10, 12), 15), textAlign: 'center', color: colors.textMuted },
  bright: { color: colors.text },
  summary: {
    flexDirection: 'row',
    paddingVertical: 14,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.hairline,
  },
  waiting: { opacity: 0.4 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  measure: { ...text.overline, fontSize: 11 },
  unit: { ...text.heading, fontSize: ifSmall(16, 20) },
}));
