/*
 * Renders two lists of tappable offers for one section of the analytics: chapters to read and
 * habits to try. Both exported blocks look up their rows by `section` in a constant table, draw
 * them with `Offer`, and pass them to `Offers`, which adds the heading and the panel around them.
 * The blocks keep no state of their own. A press hands the ids from the table to a handler of the
 * parent, and user data enters only through `attributes`, which tell when a chapter was finished.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { fromUnix } from '@/core/time';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, paleBlue, square, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { CommonSectionState } from '../analyticsState';
import type { PressHandlers } from '../usePressHandlers';
import { panelStyle } from './Panel';

/**
 * Both tables are records over this type, so a new member does not compile until it has chapters
 * and experiments. The Academy subtitle also prints the value as a word, as in "everything about
 * your sleep".
 */
export type CoachedSection = 'sleep' | 'food' | 'meditation';

/**
 * The first string of a row does three jobs: it is the React key, the argument of
 * `handleChapterPress`, and the prefix of an attribute name. So 'timing' reads the attribute
 * `timing_finished`, and renaming it here would lose the stored status.
 */
const CHAPTERS: Record<CoachedSection, [chapter: string, label: string, picture: PictureName][]> = {
  sleep: [['sleep', 'Sleep', 'academy/color/sleep.png']],
  food: [
    ['quality', 'Meal Quality', 'academy/color/food.png'],
    ['timing', 'Meal Timing', 'academy/color/timing.png'],
    ['glucose', 'Glucose & Ketones', 'academy/color/sugar.png'],
  ],
  meditation: [
    ['meditation', 'Meditations', 'academy/color/meditation.png'],
    ['breathwork', 'Breathwork', 'academy/color/breathwork.png'],
  ],
};

const BETTER_SLEEP = 'a1951cd8-1c67-11ea-ae5a-02f59e3513b1';
const LESS_FAT = '428b1cbc-1c65-11ea-aefb-02bff6f1f2af';
const MORE_ENERGY = '93738dac-1c66-11ea-aefb-02bff6f1f2af';
const LESS_STRESS = '483b00e0-1c66-11ea-b36a-062b83cbeec1';

/**
 * The habit id is the React key and must be unique within a section, while rows may share a
 * benefit id. A press passes both ids on, in this order.
 */
const EXPERIMENTS: Record<CoachedSection, [emoji: string, label: string, habitId: string, benefitId: string][]> = {
  sleep: [
    ['💡', 'Wear an eye mask', 'de66c454-3651-11eb-94f0-06d2fdfb24db', BETTER_SLEEP],
    ['❄️', 'Make it Colder', '2c6614d6-3650-11eb-b8af-02de9afdd5df', BETTER_SLEEP],
    ['👂', 'Wear Earplugs', '3f336be8-3652-11eb-973a-062b83cbeec1', BETTER_SLEEP],
    ['👄', 'Mouth Tape', '04a85692-3651-11eb-94f0-06d2fdfb24db', BETTER_SLEEP],
  ],
  food: [
    ['🚶', 'Walk after eating', 'd495188a-4935-11eb-973a-062b83cbeec1', LESS_FAT],
    ['⏳', '16:8 hour eating', 'cfb5c876-6a48-11eb-831f-02de9afdd5df', LESS_FAT],
    ['🍲', 'One Healthy Meal', '85934556-6a49-11eb-973a-062b83cbeec1', MORE_ENERGY],
  ],
  meditation: [
    ['🧘‍♀️', 'Meditate in morning', 'db619650-2755-11ea-b967-069acbde6ec7', LESS_STRESS],
    ['💨', 'Breathwork', '1dbfde72-3654-11eb-973a-062b83cbeec1', LESS_STRESS],
  ],
};

type AcademyProps = { section: CoachedSection } & Pick<CommonSectionState, 'attributes'> &
  Pick<PressHandlers, 'handleChapterPress'>;

/**
 * `memo` skips rendering while the props keep their identity, so a parent that creates a new
 * handler on each render would undo it.
 */
export const AcademyBlock = memo(function AcademyBlock({ section, attributes, handleChapterPress }: AcademyProps) {
  const styles = useSheet(sheet);
  const subtitle = `Coaching & guides for understanding everything about your ${section}`;
  return (
    <Offers icon="icons/icon_academy.png" title="Academy" subtitle={subtitle}>
      {CHAPTERS[section].map(([chapter, label, picture]) => {
        // A chapter without the attribute gives `Number(undefined)`, which is NaN. NaN > 0 is
        // false, so such a chapter gets no status, just like one whose value is 0.
        const finished = Number(attributes[`${chapter}_finished`]?.value);
        const status = finished > 0 ? `Finished ${TextUtils.measureTimestamp(fromUnix(finished))}` : undefined;
        return (
          <Offer key={chapter} label={label} status={status} onPress={() => handleChapterPress(chapter)}>
            <Picture name={picture} style={styles.picture} />
          </Offer>
        );
      })}
    </Offers>
  );
});

type LabsProps = { section: CoachedSection } & Pick<PressHandlers, 'handleExperimentPress'>;

export const LabsBlock = memo(function LabsBlock({ section, handleExperimentPress }: LabsProps) {
  const styles = useSheet(sheet);
  const subtitle = 'Health Labs to try new habits from the community & see which ones work';
  return (
    <Offers icon="icons/icon_labs.png" title="Experiments" subtitle={subtitle}>
      {EXPERIMENTS[section].map(([emoji, label, habitId, benefitId]) => (
        <Offer key={habitId} label={label} onPress={() => handleExperimentPress(habitId, benefitId)}>
          <Text style={styles.emoji}>{emoji}</Text>
        </Offer>
      ))}
    </Offers>
  );
});

/**
 * Returns a fragment, so the heading and the list become siblings in the layout of whatever
 * contains the block.
 */
function Offers(props: { icon: PictureName; title: string; subtitle: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <>
      <View style={styles.header}>
        <Picture name={props.icon} style={styles.icon} />
        <View style={styles.words}>
          <Text role="heading" style={styles.title}>
            {props.title}
          </Text>
          <Text style={styles.subtitle}>{props.subtitle}</Text>
        </View>
      </View>
      <View style={styles.list}>{props.children}</View>
    </>
  );
}

/**
 * `children` is the content of the round disc: a picture for a chapter, an emoji for an
 * experiment. Without a `status` the second line is left out, and the label stands alone beside
 * the disc.
 */
function Offer(props: { label: string; status?: string; onPress: () => void; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={props.label} onPress={props.onPress} style={styles.offer}>
      <View style={styles.disc}>{props.children}</View>
      <View style={styles.words}>
        <Text style={styles.label}>{props.label}</Text>
        {props.status ? <Text style={styles.status}>{props.status}</Text> : null}
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

/**
 * `picture` and `disc` share the size 46, so a square picture covers the disc exactly and
 * `overflow: 'hidden'` rounds its corners. Change both together. The components above can use this
 * constant because they read it when they render, after the module has been evaluated.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 22,
    paddingTop: 20,
    paddingBottom: 8,
  },
  icon: iconStyle(36, colors.textSoft),
  words: { flex: 1 },
  title: text.heading,
  subtitle: { ...text.caption, color: colors.textMuted },
  list: { ...panelStyle, paddingVertical: 6 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  disc: {
    ...circle(46),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: paleBlue(0.1),
  },
  picture: square(46),
  emoji: { ...textSize(22, 28), color: colors.text },
  label: { ...text.label, ...ifSmall(textSize(16, 20), textSize(18, 22)) },
  status: { ...text.caption, ...ifSmall(textSize(11, 12), textSize(12, 14)), color: '#34c03e' },
  arrow: iconStyle(18, colors.textQuiet),
}));
