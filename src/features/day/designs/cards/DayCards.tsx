import { ScrollView, Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { colors, daylight } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { WhileShowing } from '@/shared/WhileShowing';
import { usePullToRefresh } from '../../usePullToRefresh';
import { SleepButtons } from '../RowButton';
import { hoursOf } from '../simple/stats';
import type { DayDesignProps, DesignSection } from '../types';
import { brainCard, coreCard, heartCard, locationsCard, stepsCard } from './cardOf';
import { STEP, stackStyles as styles } from './styles';
import { TintedDayCard } from './TintedDayCard';

interface Props extends DayDesignProps {
  /** The day is over. */
  old?: boolean;
}

const STACK = [
  { section: 'brain', label: 'Mind and sleep', cardOf: brainCard },
  { section: 'heart', label: 'Heart', cardOf: heartCard },
  { section: 'core', label: 'Body', cardOf: coreCard },
  { section: 'fitness', label: 'Steps and workouts', cardOf: stepsCard },
  { section: 'places', label: 'Places', cardOf: locationsCard },
] as const satisfies { section: DesignSection; label: string; cardOf: unknown }[];

/** One day as a stack of cards. */
export function DayCards(props: Props) {
  const { light, old, handleDayPress } = props;
  const refreshControl = usePullToRefresh(props.handleRefresh);
  return (
    <WhileShowing showing={props.showing}>
      <ScrollView refreshControl={isIos ? refreshControl : undefined}>
        {renderSleepPrompt(props)}
        {props.renderParagraph?.()}
        {props.renderObjectives?.()}
        {props.renderMeals?.()}
        <View style={styles.stack}>
          {isIos && (
            <Picture
              name="gradients/gradient_spot.png"
              tint="#000000"
              style={[styles.shadow, light && styles.shadowLight]}
            />
          )}
          {STACK.map(({ section, label, cardOf }, index) => {
            const last = index === STACK.length - 1;
            const tilt = [{ perspective: 800 }, { rotateX: `${16 + index}deg` }];
            return (
              <View
                key={section}
                pointerEvents="box-none"
                style={[styles.window, last && styles.lastWindow, { top: 12 + index * STEP }]}
              >
                <Touchable
                  label={label}
                  onPress={() => handleDayPress?.(section)}
                  style={[styles.touch, last && styles.lastTouch]}
                  pressedStyle={styles.pressed}
                >
                  <View style={{ transform: tilt }}>
                    <TintedDayCard {...cardOf(props)} old={old} />
                  </View>
                </Touchable>
              </View>
            );
          })}
        </View>
        {props.renderBottomButtons?.()}
        {props.renderOverlay?.()}
      </ScrollView>
    </WhileShowing>
  );
}

function renderSleepPrompt(props: Props) {
  const { sleep, sleepAi, light } = props;
  if (!sleep?.missing || !sleepAi?.duration) return null;
  return (
    <View style={styles.prompt}>
      <Text style={[styles.promptText, { color: (light ? daylight : colors).text }]}>
        Detected sleep for {hoursOf(sleepAi.duration)} hours!
      </Text>
      <SleepButtons
        startedSleepSave={props.startedSleepSave}
        handleSleepSave={props.handleSleepSave}
        handlePredictedSleepEdit={props.handlePredictedSleepEdit}
      />
    </View>
  );
}
