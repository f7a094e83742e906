/*
 * Lists the user's health targets in groups, each with its current value or "Not set". The groups
 * come from `HEALTH_TARGET_GROUPS`, and every target brings its own `read` function that turns the
 * attributes into text. Pressing a value reports the tab of its group to the caller, which decides
 * what to open.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { bold, centred, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Attributes } from '../tab/coachTabState';
import { HeadedBox, PADDING } from './boxes';
import { HEALTH_TARGET_GROUPS, type HealthTarget } from './healthTargets';

interface Props {
  attributes: Attributes;
  /**
   * Receives the tab of the group, so all targets in one group lead to the same place.
   */
  onPress: (tab: string) => void;
}

/**
 * `memo` skips a render while both props stay identical. A caller that passes a new `onPress`
 * function each time loses that benefit.
 */
export const TargetsBox = memo(function TargetsBox({ attributes, onPress }: Props) {
  const styles = useSheet(sheet);
  return (
    <HeadedBox
      icon="goals/icon.png"
      title="Your Targets"
      text="Set your goals and daily targets to personalize your app experience and plan your daily routine"
    >
      <View style={styles.groups}>
        {HEALTH_TARGET_GROUPS.map(({ name, tab, targets }) => (
          <View key={name} style={styles.group}>
            <Text role="heading" style={styles.groupTitle}>
              {name.toUpperCase()}
            </Text>
            {targets.map((target) => (
              <TargetRow key={target.title} target={target} attributes={attributes} onPress={() => onPress(tab)} />
            ))}
          </View>
        ))}
      </View>
    </HeadedBox>
  );
});

function TargetRow({
  target,
  attributes,
  onPress,
}: {
  target: HealthTarget;
  attributes: Attributes;
  onPress: () => void;
}) {
  const styles = useSheet(sheet);
  // There is no reading when the attribute is missing or can't be understood, such as a protein
  // target of "plenty". The row then says "Not set" in a dashed frame. A fat target of "70" reads
  // "70g" with "630 cal" below it, while a target without calories shows its text alone.
  const reading = target.read(attributes);
  const value = reading?.text ?? 'Not set';
  return (
    <View style={styles.row}>
      <Picture name={target.icon} style={styles.icon} />
      <FittedText style={styles.title}>{target.title}</FittedText>
      <Touchable
        label={`${target.title}: ${value}`}
        onPress={onPress}
        style={[styles.area, !reading && styles.emptyArea]}
      >
        <FittedText style={reading ? styles.value : styles.unset}>{value}</FittedText>
        {reading?.calories ? <Text style={styles.calories}>{reading.calories}</Text> : null}
      </Touchable>
    </View>
  );
}

/**
 * `groupTitle` pulls itself out by `PADDING` on both sides and pads its text by the same amount.
 * The coloured band so reaches the edges of the box while the text stays in line with the rows.
 * This relies on `HeadedBox` using the same `PADDING`. `emptyArea` follows `area` in the style
 * array so that its transparent background wins.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  groups: { gap: 12 },
  group: { gap: 6 },
  groupTitle: {
    ...text.overline,
    marginHorizontal: -PADDING,
    marginBottom: 6,
    paddingHorizontal: PADDING,
    paddingVertical: 6,
    backgroundColor: colors.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ifSmall(8, 12) },
  icon: iconStyle(20, colors.textQuiet),
  title: { ...text.body, flex: 1, fontSize: ifSmall(14, 16) },
  area: {
    width: ifSmall(90, 108),
    minHeight: 44,
    ...centred,
    borderRadius: 12,
    backgroundColor: pick(colors.panelSoft, colors.background),
  },
  emptyArea: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.hairline, backgroundColor: 'transparent' },
  value: { ...text.label, fontFamily: bold, fontSize: ifSmall(16, 18), lineHeight: 21 },
  unset: { ...text.detail, color: colors.textQuiet },
  calories: { ...text.caption, fontSize: 11, lineHeight: 13, color: colors.textMuted },
}));
