/*
 * Draws a row of radio buttons for the periods in PERIODS that are at least `minimumDays` long.
 * The parent owns the choice: a press reports the number of days through handleTimeSelector, and
 * the mark moves when a new `daysToGoBack` comes back in.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { lazySheet, medium, paleBlue, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props {
  /**
   * Inclusive: 90 drops "30 days" but keeps "3 months". Above 365 the group is empty.
   */
  minimumDays: number;
  daysToGoBack: number;
  handleTimeSelector: (days: number) => void;
}

/**
 * `days` is the React key as well as the value reported, so it must be unique.
 */
const PERIODS = [
  { days: 30, label: '30 days' },
  { days: 90, label: '3 months' },
  { days: 180, label: '6 months' },
  { days: 365, label: '1 year' },
];

/** Selects how many days the page covers. */
export const TimeSelector = memo(function TimeSelector(props: Props) {
  const { minimumDays, daysToGoBack, handleTimeSelector } = props;
  return (
    <View style={styles.timeSelector} role="radiogroup">
      {PERIODS.filter(({ days }) => days >= minimumDays).map(({ days, label }) => {
        // An exact match, not the nearest period: 45 days leaves all the options unchecked.
        const selected = days === daysToGoBack;
        return (
          <Touchable
            key={days}
            role="radio"
            aria-checked={selected}
            label={label}
            style={[styles.timeSelectorOption, selected && styles.timeSelectorOptionSelected]}
            onPress={() => handleTimeSelector(days)}
          >
            <Text style={[styles.timeSelectorOptionText, selected && styles.timeSelectorOptionSelectedText]}>
              {label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
});

/**
 * With flex: 1 the options share the width equally, however many the filter leaves.
 */
const styles = lazySheet({
  timeSelector: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 10 },
  timeSelectorOption: {
    flex: 1,
    borderRadius: 14,
    marginHorizontal: 3,
    paddingVertical: 6,
    backgroundColor: paleBlue(0.08),
  },
  timeSelectorOptionSelected: { backgroundColor: '#0075ff' },
  timeSelectorOptionText: { ...textStyle(medium, 13, paleBlue(0.64)), textAlign: 'center' },
  timeSelectorOptionSelectedText: { color: '#fff' },
});
