/*
 * Lays out a day as one scrolling screen: a prompt for a detected night, the optional parts that
 * the parent renders, and a stack of overlapping cards. Each entry of `STACK` computes its card's
 * values from the props and hands them to `TintedDayCard`. A press reports the section to the
 * parent, which decides what to open.
 */
import { ScrollView, Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { Touchable, usePullToRefresh } from '@/shared/ui';
import { FreezeWhenHidden } from '../../FreezeWhenHidden';
import { SleepButtons } from '../RowButton';
import { formatAsHours } from '../simple/stats';
import type { DayDesignProps, DesignSection } from '../types';
import { bodyCard, brainCard, heartCard, locationsCard, stepsCard } from './cardOf';
import { CARD_DISTANCE, stackSheet } from './styles';
import { TintedDayCard } from './TintedDayCard';

interface Props extends DayDesignProps {
  /** The day is over. */
  old?: boolean;
}

/**
 * The order is also the drawing order: each card lies over the one before it. The places card has
 * to stay last, because it is the one with the `long` layout and the last window is the taller
 * one.
 */
const STACK = [
  { section: 'brain', label: 'Mind and sleep', cardOf: brainCard },
  { section: 'heart', label: 'Heart', cardOf: heartCard },
  { section: 'core', label: 'Body', cardOf: bodyCard },
  { section: 'fitness', label: 'Steps and workouts', cardOf: stepsCard },
  { section: 'places', label: 'Places', cardOf: locationsCard },
] as const satisfies { section: DesignSection; label: string; cardOf: unknown }[];

/** One day as a stack of cards. */
export function DayCards(props: Props) {
  const { light, old, handleDayPress } = props;
  const styles = stackSheet(light);
  // Hooks have to run on every render, so this one is called on all platforms, although only iOS
  // uses its result.
  const refreshControl = usePullToRefresh({ onRefresh: () => props.handleRefresh?.() });
  return (
    <FreezeWhenHidden showing={props.showing}>
      <ScrollView refreshControl={isIos ? refreshControl : undefined}>
        <DetectedSleep {...props} />
        {props.renderParagraph?.()}
        {props.renderObjectives?.()}
        {props.renderMeals?.()}
        <View style={styles.stack}>
          {isIos && <Picture name="gradients/gradient_spot.png" tint="#000000" style={styles.shadow} />}
          {STACK.map(({ section, label, cardOf }, index) => {
            const last = index === STACK.length - 1;
            // Each card leans back one degree more than the one above it, from 16 degrees for the
            // first to 20 for the fifth. The perspective has to come before the rotation to give
            // depth.
            const tilt = [{ perspective: 800 }, { rotateX: `${16 + index}deg` }];
            // The windows overlap, so `box-none` keeps a window from catching presses itself. Only
            // the touchable inside it reacts.
            return (
              <View
                key={section}
                pointerEvents="box-none"
                style={[styles.window, last && styles.lastWindow, { top: 12 + index * CARD_DISTANCE }]}
              >
                <Touchable
                  label={label}
                  onPress={() => handleDayPress?.(section)}
                  style={[styles.touch, last && styles.lastTouch]}
                  pressedOpacity={0.84}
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
    </FreezeWhenHidden>
  );
}

function DetectedSleep(props: Props) {
  const { sleep, sleepAi, light } = props;
  const styles = stackSheet(light);
  // The prompt needs a night that is marked as missing and a prediction with a duration above
  // zero. Without any `sleep` record it stays hidden too.
  if (!sleep?.missing || !sleepAi?.duration) return null;
  return (
    <View style={styles.prompt}>
      <Text style={styles.promptText}>Detected sleep for {formatAsHours(sleepAi.duration)} hours!</Text>
      <SleepButtons
        startedSleepSave={props.startedSleepSave}
        handleSleepSave={props.handleSleepSave}
        handlePredictedSleepEdit={props.handlePredictedSleepEdit}
      />
    </View>
  );
}
