/*
 * Offers the ways to jump to a single past day. `TimeMachineJumpList` turns the suggested days
 * into pills that pass their day straight to `onDay`. On iOS a further pill calls `onPick`, with
 * which the parent can open `DayPicker`. The picker holds its own choice and hands it to `onDay`
 * when its button is pressed.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { systemColorScheme } from '@/platform/appearance';
import { DateField } from '@/platform/dateTime';
import { isIos } from '@/platform/os';
import { defineSheet, ifSmall, ThemeProvider, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { daysAgo } from '../days';
import { Panel } from '../parts/Panel';
import { suggestDays } from './calendar';

interface Props {
  viewer: Viewer | null;
  onDay: (day: DateTime) => void;
  onPick: () => void;
}

/**
 * The suggestions are worked out anew at each render from the current time and the viewer. Their
 * labels serve as keys, so two suggestions must not share one.
 */
export function TimeMachineJumpList({ viewer, onDay, onPick }: Props) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.pills}>
      {suggestDays(now(), viewer).map(({ day, ...jump }) => (
        <Pill key={jump.label} {...jump} onPress={() => onDay(day)} />
      ))}
      {isIos && <Pill emoji="⏳" label="Time travel to a specific day" onPress={onPick} />}
    </View>
  );
}

interface PillProps {
  emoji: string;
  label: string;
  /** A pill without a subtitle is as wide as the list. */
  subtitle?: string;
  onPress: () => void;
}

function Pill({ emoji, label, subtitle, onPress }: PillProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} style={[styles.pill, !subtitle && styles.wide]}>
      <Text style={styles.emoji}>{emoji}</Text>
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
    </Touchable>
  );
}

interface PickerProps {
  open: boolean;
  /**
   * Sets the earliest day on offer, 10 days before this one: joining on 20 March allows days from
   * 10 March. Without it there is no lower limit.
   */
  joined?: DateTime;
  /**
   * Called on the press of the button, not at each change in the date field.
   */
  onDay: (day: DateTime) => void;
  onClose: () => void;
}

/** Uses the system's color scheme, as the native date picker in it does. */
export function DayPicker({ open, joined, onDay, onClose }: PickerProps) {
  // Starts at yesterday, which is also the latest day on offer. The choice outlives closing the
  // panel as long as this component stays mounted.
  const [day, setDay] = useState(() => daysAgo(1));
  const light = systemColorScheme() === 'light';
  return (
    <ThemeProvider light={light}>
      <Panel open={open} title="Choose day to open" onClose={onClose}>
        <DateField
          label="Day to open"
          mode="date"
          light={light}
          value={day.valueOf()}
          earliest={joined?.subtract(10, 'days').valueOf()}
          latest={now().subtract(1, 'day').valueOf()}
          onChange={(time) => setDay(DateTime.at(time))}
        />
        <Button label={`Turn time back to ${day.format('dddd')}`} onPress={() => onDay(day)} />
      </Panel>
    </ThemeProvider>
  );
}

/**
 * With a basis of 45% two pills fit in a row and grow to fill it, while a third would need 135%
 * and wraps. `wide` takes a whole row and must follow `pill` in the style list to override its
 * basis and background. The radius is half of the minimum height, which makes the ends round.
 */
const sheet = defineSheet(({ colors, text }) => ({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  pill: {
    flexGrow: 1,
    flexBasis: '45%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(6, 10),
    minHeight: 50,
    paddingHorizontal: ifSmall(10, 14),
    borderRadius: 25,
    backgroundColor: colors.card,
  },
  wide: { flexBasis: '100%', justifyContent: 'center', backgroundColor: colors.selectedSoft },
  emoji: { fontSize: 20, color: colors.text },
  texts: { flexShrink: 1 },
  label: { ...text.label, fontSize: 15, lineHeight: 18 },
  subtitle: { ...text.caption, fontSize: 12, lineHeight: 15, color: colors.textMuted },
}));
