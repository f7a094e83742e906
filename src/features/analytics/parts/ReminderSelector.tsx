/*
 * Shows a panel in which the user picks how often to be reminded of a meditation or a mood check.
 * The kind selects the texts and the options, and the current value decides which option is marked
 * and what the badge on the picture says. No choice is kept here: a press hands the kind and the
 * value to the parent, and the mark moves once the parent passes the new value back as a prop.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, ifSmall, paleBlue, square, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { ReminderKind } from '../reminders';
import { Panel } from './Panel';

/**
 * The value is compared with `reminderTime`, handed to the parent on a press and used as the React
 * key, so it must be unique within a list. The other two are display text.
 */
type Option = readonly [value: string, caption: string, subtitle: string];

const OFF: Option = ['', 'Off', 'No reminder'];
/**
 * Both kinds share this option, so a change to it shows in both panels.
 */
const EVENINGS: Option = ['evenings', 'Evenings', '9pm daily'];

/**
 * `most` must equal the value of the option with the most reminders, because the badge takes its
 * digit from it: "2x" gives 2, while "mornings" gives 1. The hours are plain text and schedule
 * nothing here. The value "mornings" stands for 7am in one kind and 8am in the other, so the kind
 * has to go with it.
 */
const SELECTORS: Record<ReminderKind, { title: string; text: string; most: string; options: Option[] }> = {
  meditation: {
    title: 'Set a meditation reminder',
    text: 'Meditating daily will build the habit, help you manage stress and possibly even increase your productivity!',
    most: '2x',
    options: [OFF, ['mornings', 'Mornings', '7am daily'], EVENINGS, ['2x', 'Both', '7am & 9pm']],
  },
  mood: {
    title: 'Set a reminder',
    text: 'Do a mood meditation at least once a day to keep your data accurate, and take a useful break to reflect on your feelings.',
    most: '3x',
    options: [OFF, ['mornings', 'Mornings', '8am daily'], EVENINGS, ['3x', '3x daily', 'Most accurate']],
  },
};

interface Props {
  kind: ReminderKind;
  /** Empty if the user has chosen "Off". Undefined if the user has never chosen, and then no option is selected. */
  reminderTime: string | undefined;
  /**
   * Also called when the option that is already selected is pressed.
   */
  handleReminderSet: (kind: ReminderKind, value: string) => void;
}

/**
 * A parent that passes a new function on each render defeats the memo.
 */
export const ReminderSelector = memo(function ReminderSelector({ kind, reminderTime, handleReminderSet }: Props) {
  const styles = useSheet(sheet);
  const { title, text, most, options } = SELECTORS[kind];
  return (
    <Panel>
      <View style={styles.top}>
        <View>
          <Picture name="logo.png" style={styles.icon} />
          {reminderTime ? (
            <View style={styles.badge}>
              <Text style={styles.badgeText}>{reminderTime === most ? most.charAt(0) : '1'}</Text>
            </View>
          ) : null}
        </View>
        <View style={styles.words}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>{text}</Text>
        </View>
      </View>
      <View role="radiogroup" style={styles.options}>
        {options.map(([value, caption, subtitle]) => (
          <Touchable
            key={value}
            role="radio"
            aria-checked={value === reminderTime}
            label={caption}
            onPress={() => handleReminderSet(kind, value)}
            style={[styles.option, value === reminderTime && styles.selected]}
          >
            <Text style={styles.caption}>{caption}</Text>
            <Text style={styles.subtitle}>{subtitle}</Text>
          </Touchable>
        ))}
      </View>
    </Panel>
  );
});

const sheet = defineSheet(({ colors, text }) => ({
  top: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { ...square(56), borderRadius: 13 },
  badge: {
    ...circle(22),
    position: 'absolute',
    top: -7,
    right: -7,
    justifyContent: 'center',
    backgroundColor: colors.bad,
  },
  badgeText: { ...text.label, ...textSize(13, 16), textAlign: 'center' },
  words: { flex: 1 },
  title: { ...text.label, ...ifSmall(textSize(14, 18), textSize(18, 22)) },
  text: { ...text.caption, color: colors.textMuted, marginTop: 2 },
  options: { flexDirection: 'row', gap: 4, marginTop: 14 },
  option: { flex: 1, alignItems: 'center', borderRadius: 10, paddingVertical: 9, backgroundColor: paleBlue(0.08) },
  selected: { backgroundColor: '#0075ff' },
  caption: { ...text.label, ...ifSmall(textSize(12, 14), textSize(14, 18)) },
  subtitle: {
    ...text.caption,
    ...ifSmall(textSize(9, 12), textSize(11, 14)),
    color: colors.text,
    textAlign: 'center',
  },
}));
