/*
 * Offers periods as a radio group and hands the pressed number of days to the parent, which owns
 * the choice and passes it back as daysToGoBack.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@/shared/ui';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

interface Props {
  minimumDays?: number;
  maximumDays?: number;
  daysToGoBack: number;
  handleTimeSelector: (days: number) => void;
}

/** How far back the page looks. */
export const TimeSelector = memo(function TimeSelector(props: Props) {
  const { minimumDays = 90, maximumDays = 180, daysToGoBack, handleTimeSelector } = props;
  // The limits decide only about the outer two options; 3 and 6 months are offered whatever they
  // are. The defaults of 90 and 180 leave just those two, a minimumDays of 30 adds "30 days", and
  // a maximumDays of 365 adds "1 year".
  const options = [
    { days: 30, label: '30 days', offered: minimumDays <= 30 },
    { days: 90, label: '3 months', offered: true },
    { days: 180, label: '6 months', offered: true },
    { days: 365, label: '1 year', offered: maximumDays >= 365 },
  ];
  return (
    <View style={styles.timeSelector} role="radiogroup">
      {options
        .filter(({ offered }) => offered)
        .map(({ days, label }) => {
          // Needs an exact match, so a value such as 45 selects nothing.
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
