import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Button } from '@/shared/ui';
import { Box, BoxColumn, BoxRow } from '../boxes';

interface Props {
  sleepAi: SleepPrediction;
  /** How much of the day has gone by, in percent, unrounded. */
  percent: number;
  light?: boolean;
  multiplier?: number;
  startedSleepSave?: boolean;
  handleSleepEdit?: (sleep: SleepItem | SleepPrediction) => void;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
}

/** Offers to save the night that the back end has predicted. */
export const SleepPrompt = memo(function SleepPrompt(props: Props) {
  const { sleepAi, percent, light, multiplier = 1, startedSleepSave, handleSleepEdit } = props;
  const styles = sheet(light);
  const duration = TextUtils.durationFormat(sleepAi.duration).replace('.0', '');
  const still = `You were still for ${duration} at night`;
  return (
    <BoxRow percent={percent} stacked>
      <BoxColumn>
        <Box kind="sleep" label={still} light={light} onPress={() => handleSleepEdit?.(sleepAi)}>
          <View style={styles.content}>
            <Picture
              name="icons/icon_sleep.png"
              tint="#9ec8f2"
              style={multiplier > 1.2 ? styles.bigIcon : styles.icon}
            />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.title}>
                DADEZ OV
              </Text>
              <Text style={styles.still}>{still}</Text>
              {percent > 70 && <Text style={styles.question}>Do you want to save this time as sleep?</Text>}
            </View>
          </View>
        </Box>
        <View style={[styles.bar, percent > 50 && styles.roomyBar]}>
          <Button
            small
            textStyle={styles.choiceText}
            label={startedSleepSave ? 'Saving...' : 'Save'}
            style={[styles.choice, styles.save]}
            pressedStyle={styles.savePressed}
            onPress={props.handleSleepSave}
          />
          {!startedSleepSave && (
            <Button
              small
              textStyle={styles.choiceText}
              label="Adjust"
              style={[styles.choice, styles.adjust]}
              pressedStyle={styles.adjustPressed}
              onPress={props.handlePredictedSleepEdit}
            />
          )}
        </View>
      </BoxColumn>
    </BoxRow>
  );
});

const sheet = defineSheet(({ pick }) => ({
  content: { flexDirection: 'row', gap: 10, padding: 10 },
  icon: { width: 22, height: 22 },
  bigIcon: { width: 28, height: 28 },
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: fonts.medium, fontSize: 11, letterSpacing: 2, color: pick('#93bce7', '#a7d2fe') },
  still: { fontFamily: fonts.medium, fontSize: 14, color: '#ffffff' },
  question: { fontFamily: fonts.regular, fontSize: 11, color: 'rgba(255,255,255,0.7)' },
  bar: {
    flexDirection: 'row',
    gap: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: pick('rgba(0,0,0,0.25)', '#e3eef4'),
    borderWidth: pick(undefined, StyleSheet.hairlineWidth),
    borderColor: pick(undefined, 'rgba(0,0,0,0.1)'),
  },
  roomyBar: { paddingLeft: 24 },
  choice: { flex: 1, minHeight: 32, paddingVertical: 0, borderWidth: 1 },
  choiceText: { fontFamily: fonts.medium, fontSize: 13, color: '#ffffff' },
  save: { backgroundColor: pick('transparent', '#38ad36'), borderColor: pick('#61ca66', '#219a1e') },
  savePressed: { backgroundColor: '#4dcd4a' },
  adjust: { backgroundColor: pick('transparent', '#3144c9'), borderColor: pick('rgba(205,225,255,0.4)', '#2838aa') },
  adjustPressed: { backgroundColor: '#43bdc7' },
}));
