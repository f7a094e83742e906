import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { Box, BoxColumn, BoxRow } from '../boxes';

interface Props {
  sleepAi: SleepPrediction;
  /** Of the day gone by, unrounded. */
  percent: number;
  light?: boolean;
  multiplier?: number;
  startedSleepSave?: boolean;
  handleSleepEdit?: (sleep: SleepItem | SleepPrediction) => void;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
}

/** Offers to save the night that the phone noticed by lying still. */
export const SleepPrompt = memo(function SleepPrompt(props: Props) {
  const { sleepAi, percent, light, multiplier = 1, startedSleepSave, handleSleepEdit } = props;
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
              <Text numberOfLines={1} style={[styles.title, light && styles.titleLight]}>
                DADEZ OV
              </Text>
              <Text style={styles.still}>{still}</Text>
              {percent > 70 && <Text style={styles.question}>Do you want to save this time as sleep?</Text>}
            </View>
          </View>
        </Box>
        <View style={[styles.bar, light && styles.barLight, percent > 50 && styles.roomyBar]}>
          <Choice
            text={startedSleepSave ? 'Saving...' : 'Save'}
            look={light ? styles.saveLight : styles.save}
            pressedLook={styles.savePressed}
            onPress={props.handleSleepSave}
          />
          {!startedSleepSave && (
            <Choice
              text="Adjust"
              look={light ? styles.adjustLight : styles.adjust}
              pressedLook={styles.adjustPressed}
              onPress={props.handlePredictedSleepEdit}
            />
          )}
        </View>
      </BoxColumn>
    </BoxRow>
  );
});

interface ChoiceProps {
  text: string;
  look: object;
  pressedLook: object;
  onPress?: () => void;
}

function Choice({ text, look, pressedLook, onPress }: ChoiceProps) {
  return (
    <Touchable label={text} onPress={onPress} style={[styles.choice, look]} pressedStyle={pressedLook}>
      <Text numberOfLines={1} style={styles.choiceText}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', gap: 10, padding: 10 },
  icon: { width: 22, height: 22 },
  bigIcon: { width: 28, height: 28 },
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: fonts.medium, fontSize: 11, letterSpacing: 2, color: '#93bce7' },
  titleLight: { color: '#a7d2fe' },
  still: { fontFamily: fonts.medium, fontSize: 14, color: '#ffffff' },
  question: { fontFamily: fonts.regular, fontSize: 11, color: 'rgba(255,255,255,0.7)' },
  bar: { flexDirection: 'row', gap: 8, padding: 8, borderRadius: 4, backgroundColor: 'rgba(0,0,0,0.25)' },
  barLight: {
    backgroundColor: '#e3eef4',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(0,0,0,0.1)',
  },
  roomyBar: { paddingLeft: 24 },
  choice: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 32, borderRadius: 16, borderWidth: 1 },
  choiceText: { fontFamily: fonts.medium, fontSize: 13, color: '#ffffff' },
  save: { borderColor: '#61ca66' },
  saveLight: { borderColor: '#219a1e', backgroundColor: '#38ad36' },
  savePressed: { backgroundColor: '#4dcd4a' },
  adjust: { borderColor: 'rgba(205,225,255,0.4)' },
  adjustLight: { borderColor: '#2838aa', backgroundColor: '#3144c9' },
  adjustPressed: { backgroundColor: '#43bdc7' },
});
