/*
 * Draws the headings of the setup steps and the pods that show how far the user has come with
 * food, weight or another section. A pod looks up its section in `SETUP_SECTIONS`, whose functions
 * turn the baseline into a score and a label. The food and weight pods add a strip of days above
 * the title. No state is kept here: the progress comes in through the props, and presses leave
 * through `links`.
 */
import { Text, View } from 'react-native';
import { MEALS } from '@/core/tarrow/meals';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, GUTTER, iconStyle, ifSmall, useSheet, useTheme } from '@/shared/styling';
import { Button, IconButton } from '@/shared/ui';
import type { CoachTabState } from '../tab/coachTabState';
import type { CoachTabLinks } from '../tab/links';
import { PADDING, Panel } from './boxes';
import { type BaselineProgress, SETUP_SECTIONS, type SetupSection, type Step } from './setup';

/**
 * A finished step gets a coloured number and a check mark. The check has its own accessibility
 * label, since colour alone would tell a screen reader nothing.
 */
export function SetupStepHeading({ number, title, description, finished }: Step) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.step}>
      <Text style={[styles.stepNumber, finished && styles.finished]}>{`STEP ${number}`}</Text>
      <View style={styles.stepTitleRow}>
        <Text role="heading" style={styles.stepTitle}>
          {title}
        </Text>
        {finished && <Picture name="controls/check.png" accessibilityLabel="Finished" style={styles.stepCheck} />}
      </View>
      <Text style={styles.stepText}>{description}</Text>
    </View>
  );
}

interface Props {
  section: SetupSection;
  /**
   * Two needs meet in this type: the counts feed `score` and `graphLabel`, and the two lists of
   * days feed the strips.
   */
  baseline: BaselineProgress & Pick<CoachTabState, 'yourFoodStreaks' | 'weightDays'>;
  links: CoachTabLinks;
}

/**
 * The meter is a stack of pictures: the background, then the picture for the score, then the icon
 * of the section. Their order in the markup is their order of drawing, so the icon has to stay
 * last.
 */
export function SetupPod({ section, baseline, links }: Props) {
  const styles = useSheet(sheet);
  const { colors, light } = useTheme();
  // `from` isn't shown. It goes to `links.analytics` together with the section when the plus
  // button is pressed.
  const { title, description, icon, from, score, graphLabel } = SETUP_SECTIONS[section];
  // The score is neither rounded nor capped here. Eight weights give about 114, for example, and
  // that number goes to `getSleepScoreImage` as it is. At 0 the score picture is left out and only
  // the background remains.
  const reached = score(baseline);
  return (
    <Panel style={styles.pod}>
      <View style={styles.graphic}>
        <View style={styles.meter}>
          <Picture name="algo/sleep_bg.png" tint={light ? colors.hairline : undefined} style={fill} />
          {reached > 0 && <Picture name={TextUtils.getSleepScoreImage(reached)} style={fill} />}
          <Picture name={icon} style={styles.icon} />
        </View>
        <Text style={styles.graphLabel}>{graphLabel(baseline)}</Text>
      </View>
      <View style={styles.content}>
        <View style={styles.strip}>
          {section === 'food' && <FoodStrip days={baseline.yourFoodStreaks.slice(-8, -1)} />}
          {section === 'weight' && <WeightStrip days={baseline.weightDays} />}
        </View>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
        <View style={styles.buttons}>
          {section === 'food' && <Button small kind="secondary" label="Learn more" onPress={links.foodGuide} />}
          <IconButton
            label={`Add ${section}`}
            icon="controls/add.png"
            tint={colors.onSelected}
            onPress={() => links.analytics(section, from)}
            style={styles.plus}
          />
        </View>
      </View>
    </Panel>
  );
}

/**
 * Each day is a column with one bar for each meal, filled when the day has that meal. The pod
 * passes `slice(-8, -1)`, which drops the last entry and keeps up to seven before it: of ten
 * entries, those at indexes 2 to 8. The array is returned without a wrapper, so the row layout of
 * `strip` applies to the days directly.
 */
function FoodStrip({ days }: { days: CoachTabState['yourFoodStreaks'] }) {
  const styles = useSheet(sheet);
  return days.map((day) => (
    <View key={day.date} style={styles.day}>
      {MEALS.map((meal) => (
        <View key={meal} style={[styles.meal, day[meal] && styles.logged]} />
      ))}
    </View>
  ));
}

/**
 * Unlike the food strip, this one gets its whole list, so the number of circles is the length of
 * `weightDays`. The dates serve as keys and must not repeat.
 */
function WeightStrip({ days }: { days: CoachTabState['weightDays'] }) {
  const styles = useSheet(sheet);
  return days.map(({ date, hasWeight }) => (
    <View key={date} style={[styles.weighing, hasWeight && styles.logged]}>
      {hasWeight && <Picture name="check.png" style={iconStyle(11)} />}
    </View>
  ));
}

/**
 * `strip` has a fixed height and is drawn for every section, so the titles start at the same
 * height even in a pod without days. `logged` must come after `meal` or `weighing` in a style
 * array, because its border colour has to win. The `99` added to `colors.bad` is an alpha of 153
 * out of 255, or 60%, and works only with a six-digit hex colour.
 */
const sheet = defineSheet(({ colors, text }) => ({
  step: { marginHorizontal: GUTTER, marginTop: 36, marginBottom: 18 },
  stepNumber: text.overline,
  finished: { color: colors.good },
  stepTitleRow: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 2 },
  stepTitle: { ...text.title, flexShrink: 1, fontSize: ifSmall(23, 26) },
  stepCheck: iconStyle(24, colors.good),
  stepText: { ...text.detail, marginTop: 6 },

  pod: { flexDirection: 'row', gap: PADDING, marginTop: 0, marginBottom: 10, padding: PADDING },
  graphic: { flex: 1.4, justifyContent: 'center', gap: 8 },
  meter: { ...centred, width: '100%', aspectRatio: 1 },
  icon: iconStyle(ifSmall(30, 38), colors.textSoft),
  graphLabel: { ...text.caption, color: colors.textSoft, textAlign: 'center' },
  content: { flex: 2.5 },
  strip: { flexDirection: 'row', gap: 5, height: 28 },
  day: { flex: 1, gap: 2 },
  meal: { height: 6, borderRadius: 3, borderWidth: 1, borderColor: `${colors.bad}99` },
  weighing: { ...circle(16), ...centred, marginTop: 3, borderWidth: 1, borderColor: colors.hairline },
  logged: { borderColor: '#1fb866', backgroundColor: '#1fb866' },
  title: { ...text.label, marginTop: 4 },
  description: { ...text.detail, marginTop: 4, fontSize: 14, lineHeight: 19 },
  buttons: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  plus: { marginLeft: 'auto', backgroundColor: colors.selected },
}));
