/*
 * Shows a box with the user's daily grades or, while the score is not enabled, a prompt to
 * activate it. `GradesRow` draws the box and passes all its props to one of the two contents.
 * `Grades` walks through the `GRADES` table and takes a letter and a color for each field from the
 * shared helpers; a press opens the matching analytics. `EnablePrompt` lays a text and a button
 * over a blurred picture and reports the press to its parent.
 */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import type { HealthScoreGrades } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { HealthScoreHelpers } from '@/shared/healthscore';
import type { HomeTabProps } from '@/shared/home';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, ifSmall, medium, paleBlue, system, textStyle } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { Glow } from '../Glow';
import type { ScoreTabState } from './scoreState';

/**
 * One entry for each grade, in the order on the screen. The shown name and the field can differ:
 * "Activity" reads `steps` and "Meals" reads `food`. `opens` is spread into the parameters of the
 * analytics screen, so its keys must be ones that this screen expects.
 */
const GRADES: {
  name: string;
  field: keyof HealthScoreGrades;
  icon: PictureName;
  opens: { section: string; tab?: string };
}[] = [
  { name: 'Activity', field: 'steps', icon: 'icons/icon_steps.png', opens: { section: 'steps', tab: 'analytics' } },
  { name: 'Sleep', field: 'sleep', icon: 'icons/icon_sleep.png', opens: { section: 'sleep', tab: 'analytics' } },
  { name: 'Mind', field: 'mind', icon: 'icons/icon_brain.png', opens: { section: 'mood' } },
  { name: 'Meals', field: 'food', icon: 'icons/icon_food_small.png', opens: { section: 'food', tab: 'analytics' } },
  { name: 'Exercise', field: 'workouts', icon: 'icons/icon_weights.png', opens: { section: 'exercise' } },
];

interface Props extends Pick<HomeTabProps, 'navigate'> {
  state: ScoreTabState;
  /**
   * Chooses the content: the grades if true, otherwise the prompt to activate the score.
   */
  enabled: boolean;
  /**
   * If this is false, `boxHigher` pulls the box further up over the header.
   */
  tw: boolean;
  /**
   * The signed-in user. A press on a grade opens this user's analytics. Missing in the demo, where grades can't be pressed.
   */
  userId?: string;
  /**
   * Called by the button of the prompt, so it has no effect while the grades are shown.
   */
  handleEnablePress: () => void;
}

/** The user's grades, in a box over the slanted edge of the header. The box is dark in both color schemes. */
export function GradesRow(props: Props) {
  const styles = sheet();
  return (
    <View style={[styles.box, !props.tw && styles.boxHigher]}>
      <Glow tint="#314566" />
      {props.enabled ? <Grades {...props} /> : <EnablePrompt {...props} />}
    </View>
  );
}

/**
 * The sleep override is spread after the grades, so that its 0 replaces the real grade. It applies
 * up to and including 50% of tracked nights: 50 gives 0, and 51 keeps the grade. Without a score,
 * the tracked share counts as 0, so sleep is 0 too. If the grades are missing, the other fields
 * stay undefined and reach the helpers like that.
 */
function Grades({ state: { grades, score, tl }, userId, navigate }: Props) {
  const styles = sheet();
  // If half of the nights are missing, there is no grade for sleep, because it would be a guess.
  const values = { ...grades, ...((score?.scoreBreakdown?.sleepTracked ?? 0) > 50 ? {} : { sleep: 0 }) };
  return (
    <>
      <View style={styles.heading}>
        <Picture name="icons/icon_hex.png" style={styles.hex} />
        <Text style={styles.headingText}>Your Grades</Text>
      </View>
      <View style={styles.across}>
        {GRADES.map(({ name, field, icon, opens }, index) => {
          // The color and the letter come from the same adjusted value, so an overridden sleep
          // grade changes both. The color also tints the icon below the name.
          const color = HealthScoreHelpers.getGradeColor(values[field]);
          const letter = HealthScoreHelpers.getScoreGrade(values[field], tl);
          // The divider and the grade are siblings in the row, so the key has to be on the
          // fragment around them. The divider is skipped for the first entry, which leaves four
          // dividers between five grades. Without a user the press is disabled, and the handler
          // checks again because `userId` may be undefined by its type.
          return (
            <Fragment key={name}>
              {index > 0 && <Picture name="grades/divider.png" style={styles.divider} />}
              <Touchable
                label={`${name} grade ${letter}`}
                pressedOpacity={0.7}
                disabled={!userId}
                onPress={() => userId && navigate('Analytics', { ...opens, from: 'grade', userId })}
                style={styles.grade}
              >
                <Text style={[styles.letter, { color }]}>{letter}</Text>
                <Text numberOfLines={1} style={styles.name}>
                  {name}
                </Text>
                <Picture name={icon} style={iconStyle(ifSmall(24, 28), color)} />
              </Touchable>
            </Fragment>
          );
        })}
      </View>
    </>
  );
}

/**
 * The grades behind the prompt are a fixed picture, not the user's own values. That picture gives
 * the box its height of 148, since the prompt is positioned absolutely and adds none. A prompt
 * that grows taller than the picture would be cut off by the box.
 */
function EnablePrompt({ handleEnablePress }: Props) {
  const styles = sheet();
  return (
    <>
      <Picture name="healthscore/grades_blurred.png" style={styles.blurred} />
      <View style={styles.prompt}>
        <Picture name="icons/icon_hex.png" style={iconStyle(ifSmall(20, 26), paleBlue(0.75))} />
        <Text style={styles.promptText}>Activate your Health Score to{'\u00a0'}get your daily grades</Text>
        <Button
          small
          kind="plain"
          label="Continue"
          onPress={handleEnablePress}
          style={styles.go}
          textStyle={styles.goText}
        />
      </View>
    </>
  );
}

/**
 * Read once when the module loads, so the styles below don't follow a later change of the window.
 */
const { ipx, bigPhone } = getSizes();

/**
 * The negative top margin is what moves the box over the header. `boxHigher` comes second in the
 * style list and replaces only that margin: from -36 to -72 if `ipx` is set, otherwise from -28 to
 * -32.
 */
const sheet = defineSheet(() => ({
  box: {
    marginTop: ipx ? -36 : -28,
    marginHorizontal: ifSmall(6, 8),
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: '#2c3953',
  },
  boxHigher: { marginTop: ipx ? -72 : -32 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingTop: 14 },
  hex: iconStyle(16, paleBlue(0.6)),
  headingText: { ...textStyle(system, ifSmall(12, 14), paleBlue(0.75)), fontWeight: '500' },
  across: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6, paddingTop: 6, paddingBottom: 16 },
  divider: { width: 1, height: 70, resizeMode: 'stretch' },
  grade: { flex: 1, alignItems: 'center' },
  letter: textStyle(bold, ifSmall(26, 32)),
  name: { ...textStyle(system, bigPhone ? 11.5 : 10.5, paleBlue(0.75)), marginBottom: 8 },
  blurred: { width: '100%', height: 148, opacity: 0.8 },
  prompt: {
    position: 'absolute',
    left: 16,
    right: 14,
    bottom: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  promptText: { ...textStyle(medium, ifSmall(12, 14)), flex: 1 },
  go: { borderWidth: 1.5, borderColor: '#52c95a' },
  goText: { color: '#fff' },
}));
