/*
 * Draws the sections of the settings panel: a shared frame with title and text, and the choices of
 * vehicle, tracking mode and visit size built on it. The current values come in as props and
 * choices go out through `onChoose`, so nothing is saved here. Only the visit size keeps state of
 * its own, for the time between the first move of the slider and the end of saving. The constants
 * at the top drive both the buttons and the marks for the current choice.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TextUtils } from '@/core/text/TextUtils';
import type { TrackingMode } from '@/platform/placesTracking';
import { Slider } from '@/platform/slider';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { MIN_VISIT_RADIUS } from './useTrackingSettings';

/**
 * These words are handed to `onChoose` as they stand and end up in the device's storage. If one is
 * renamed, a stored old word no longer matches any button.
 */
const VEHICLES = ['driving', 'train', 'subway', 'cycling', 'bus', 'tram', 'uber', 'lyft', 'taxi', 'motorcycle'];
/**
 * `as const` keeps the values as literal types, so they can be passed on as a `TrackingMode`.
 */
const MODES = [
  { value: 'high_accuracy', label: 'High Accuracy' },
  { value: 'low_power', label: 'Low Power' },
] as const;
/**
 * Must stay in ascending order, because the first entry whose limit lies above the radius is
 * taken. Limits are exclusive: 299 is Compact, 300 is Medium. `Infinity` makes sure that a large
 * radius finds an entry.
 */
const SIZES = [
  { below: 300, name: 'Compact', use: 'Prioritize new visits whenever you move' },
  { below: 600, name: 'Medium', use: 'Moving around larger\u00a0buildings' },
  { below: Infinity, name: 'Wide', use: 'In nature or places with low signal' },
];
/**
 * 25 ticks leave 24 gaps. With a longer tick at every fourth, the ruler both begins and ends with
 * a long one.
 */
const TICKS = Array.from({ length: 25 }, (_, tick) => tick);

interface SectionProps {
  title?: string;
  /** The current choice, which is shown after the title. */
  value?: string;
  /**
   * An explanation below the title. It works without a title too, as the section for turning
   * tracking off shows.
   */
  text?: string;
  children: ReactNode;
}

/**
 * `value` is nested in the heading, so it does not appear unless there is a title.
 */
export function SettingsSection({ title, value, text, children }: SectionProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.section}>
      {title && (
        <Text role="heading" style={styles.title}>
          {title}
          {value && <Text style={styles.chosen}>{`\u00a0${value}`}</Text>}
        </Text>
      )}
      {text && <Text style={styles.text}>{text}</Text>}
      {children}
    </View>
  );
}

/**
 * The title shows the stored vehicle even if it is not in the list; then no button is marked.
 */
export function VehicleSection({ vehicle, onChoose }: { vehicle: string; onChoose: (vehicle: string) => void }) {
  const styles = useSheet(sheet);
  return (
    <SettingsSection
      title="Default Vehicle"
      value={TextUtils.titleCase(vehicle)}
      text="Travels that are above 10-20 mph are usually detected as driving a car. You can modify the default option from car to another type to always be chosen, or change it later on each travel."
    >
      <View style={styles.options}>
        {VEHICLES.map((each) => (
          <Button
            key={each}
            small
            kind={each === vehicle ? 'primary' : 'secondary'}
            label={TextUtils.titleCase(each)}
            icon={PlacesHelpers.getIconForType(each)}
            aria-selected={each === vehicle}
            onPress={() => onChoose(each)}
          />
        ))}
      </View>
    </SettingsSection>
  );
}

export function TrackingModeSection({
  mode,
  onChoose,
}: {
  /**
   * Undefined until it has been read from the tracking service. No button is marked then, and
   * `chooseMode` ignores a press.
   */
  mode?: TrackingMode;
  onChoose: (mode: TrackingMode) => void;
}) {
  const styles = useSheet(sheet);
  return (
    <SettingsSection
      title="Tracking Mode"
      text="Places always uses minimal battery for tracking. If accuracy is more important to you, you can choose High Accuracy which will do more frequent GPS checks. If you would rather keep battery usage as limited as possible, Low Power will result in slightly less detailed travel lines."
    >
      <View style={styles.options}>
        {MODES.map(({ value, label }) => (
          <Button
            key={value}
            small
            kind={value === mode ? 'primary' : 'secondary'}
            label={label}
            aria-selected={value === mode}
            onPress={() => onChoose(value)}
            style={styles.share}
          />
        ))}
      </View>
    </SettingsSection>
  );
}

interface VisitRadiusProps {
  radius: number;
  /**
   * Has to resolve after a failed save as well, because the slider lets go of the finger's value
   * only then. `chooseRadius` does so by handling the error itself.
   */
  onChoose: (metres: number) => Promise<void>;
}

/**
 * While the finger moves, only local state changes; the tracking service hears of the new radius
 * on release. Dragging from 200 to 440 shows "440m" and marks Medium, while `radius` stays 200.
 * Releasing saves 440, after which `radius` takes over. If saving fails, the slider returns to
 * 200.
 */
export function VisitRadiusSection({ radius, onChoose }: VisitRadiusProps) {
  const styles = useSheet(sheet);
  const { light, colors } = useTheme();
  // Undefined means that no move is pending and the saved radius is shown.
  const [underFinger, setUnderFinger] = useState<number>();
  // `??` falls back only when there is no pending value, so the saved radius cannot pull the
  // slider back during a move.
  const shown = underFinger ?? radius;
  const size = SIZES.find(({ below }) => shown < below);
  // The slider runs from 80 to 980 in steps of 60, which is 15 steps. Its lower end is the limit
  // below which `readRadius` replaces a stored radius, so the two have to share one constant.
  return (
    <SettingsSection
      title="Visit Size"
      value={`${shown}m`}
      text="Warning: Changing this setting may cause unexpected behavior or less accurate tracking. Once you leave a location, the current visit will end. A new visit will start once you stop somewhere else for a few minutes. You will usually need to go a few blocks to officially end a visit, but modifying the visit size will customize the sensitivity for your region and how large a typical location is."
    >
      <Slider
        label="Visit Size"
        value={shown}
        min={MIN_VISIT_RADIUS}
        max={980}
        step={60}
        color={colors.selected}
        light={light}
        onChange={setUnderFinger}
        onRelease={(metres) => onChoose(metres).then(() => setUnderFinger(undefined))}
      />
      <View style={styles.ruler}>
        {TICKS.map((tick) => (
          <View key={tick} style={[styles.tick, tick % 4 === 0 && styles.longTick]} />
        ))}
      </View>
      <View style={styles.options}>
        {SIZES.map((each) => (
          <View key={each.name} style={styles.share}>
            <Text style={[styles.size, each === size && styles.chosen]}>{each.name}</Text>
            <Text style={[styles.use, each === size && styles.chosenUse]}>{each.use}</Text>
          </View>
        ))}
      </View>
    </SettingsSection>
  );
}

/**
 * `share` gives the two mode buttons and the three size columns equal widths, while the vehicle
 * buttons keep their own width and wrap. The negative margin of `ruler` draws the ticks up towards
 * the slider.
 */
const sheet = defineSheet(({ colors, text }) => ({
  section: { gap: 10, paddingTop: 18, borderTopWidth: 1, borderColor: colors.hairline },
  title: text.label,
  chosen: { color: colors.selected },
  text: { ...text.caption, lineHeight: 18, color: colors.textMuted },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  share: { flex: 1 },
  ruler: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -8, marginHorizontal: 8 },
  tick: { width: 1, height: 5, backgroundColor: colors.textQuiet },
  longTick: { height: 9 },
  size: { ...text.label, fontSize: 15, textAlign: 'center', color: colors.textQuiet },
  use: { ...text.caption, fontSize: 11, lineHeight: 14, textAlign: 'center' },
  chosenUse: { color: colors.text },
}));
