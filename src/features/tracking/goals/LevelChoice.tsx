/*
 * Lets the user pick one level of a chosen category and start the goal. The category supplies
 * texts, colours and levels from last week's data, while this component keeps only the slug of the
 * picked level. On each render the slug is looked up in the fresh list, and the level found there
 * drives the selected row, the button and what `onStart` receives. Below the button, a notice
 * tells when the goal starts or ends, depending on whether it is for next week.
 */
import { Fragment, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { UserWithUnits } from '@/core/text/units';
import { GoalHelpers, type GoalWeek } from '@/shared/goals';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import { Button, Page, Touchable } from '@/shared/ui';
import type { GoalCategory } from './categories';
import type { LastWeek } from './lastWeek';
import type { GoalLevel } from './levels';

/**
 * The first hides the category's picture in the header, the second lowers each row from 70 to 50.
 */
const { smallPhone, shortPhone } = getSizes();

/**
 * Indexed by a level's `difficulty` and used directly as a text style, so each entry may hold only
 * style properties. A new difficulty needs an entry here.
 */
const DIFFICULTY_COLORS = {
  easy: { borderColor: '#b2e562', color: '#9ac852' },
  medium: { borderColor: '#fec03a', color: '#e8a728' },
  hard: { borderColor: '#f79e92', color: '#f37160' },
};

/**
 * `onStart` receives the whole level, not its slug, so the parent does not have to look it up
 * again. `goalWeek` is about the coming goal, whereas `week` holds the past data that the levels
 * are based on.
 */
interface Props {
  category: GoalCategory;
  week: LastWeek;
  goalWeek: GoalWeek;
  viewer: UserWithUnits;
  busy: boolean;
  onStart: (level: GoalLevel) => void;
  onCancel: () => void;
}

/** The second stage of a new goal: how far to go. */
export function LevelChoice({ category, week, goalWeek, viewer, busy, onStart, onCancel }: Props) {
  const styles = useSheet(sheet);
  // The slug is stored instead of the level, because the levels are computed anew on each render
  // and an old object would not be found among them. The function form asks for the default on the
  // first render only, so a component that stays mounted with another category keeps the old slug.
  const [slug, setSlug] = useState(() => GoalHelpers.getDefaultGoal(category.key));
  // A category without a scale gets the full 56; a scale of 0.85 gives 47.6.
  const { colors, picture, pictureScale = 1 } = category;
  const { title, line, note } = category.introduce(week, viewer);
  // The list can be empty, for instance when last week lacks the data to build on. `chosen` is
  // then undefined: the button and the deadline disappear, and the line of text is set larger, as
  // it is all that is left to read.
  const levels = category.levels(week, viewer);
  // Data that arrive later can remove the chosen level from the list.
  const chosen = levels.find((level) => level.slug === slug) ?? levels[0];
  // Rows are compared with `chosen` by identity, which works because it was taken from this same
  // array, and so no more than one row is selected. A level's heading is drawn just above its row,
  // so it belongs on the first level of a group.
  return (
    <Page>
      <View style={styles.header}>
        {!smallPhone && <Picture name={picture} style={iconStyle(pictureScale * 56, colors.tint)} />}
        <Text role="heading" style={[styles.title, { color: colors.title }]}>
          {title}
        </Text>
        <Text style={[styles.line, !chosen && styles.alone]}>{line}</Text>
        {note && <Text style={styles.note}>{note}</Text>}
      </View>
      <Button label="Cancel" kind="plain" small onPress={onCancel} style={styles.cancel} />
      {levels.map((level) => (
        <Fragment key={level.slug}>
          {level.heading && <Text style={styles.heading}>{level.heading.toUpperCase()}</Text>}
          <LevelRow
            level={level}
            selected={level === chosen}
            color={colors.button}
            onPress={() => setSlug(level.slug)}
          />
        </Fragment>
      ))}
      {chosen && (
        <View style={styles.create}>
          <Button
            label={goalWeek.nextWeek ? 'Schedule for next week' : 'Start'}
            onPress={() => onStart(chosen)}
            style={[{ backgroundColor: colors.button }, goalWeek.nextWeek && styles.later, busy && styles.busy]}
            textStyle={styles.startText}
          />
          <Deadline {...goalWeek} />
        </View>
      )}
    </Page>
  );
}

/**
 * `color` is the category's button colour, and it marks the radio of the selected row only.
 */
interface RowProps {
  level: GoalLevel;
  selected: boolean;
  color: string;
  onPress: () => void;
}

/**
 * The row acts as a radio button for assistive technology. Its value joins subtitle and label, and
 * `filter` drops a missing subtitle so that no stray comma is left: "3 runs" and "Easy" give "3
 * runs, Easy", without a subtitle just "Easy".
 */
function LevelRow({ level: { title, subtitle, label, difficulty }, selected, color, onPress }: RowProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable
      role="radio"
      label={title}
      value={[subtitle, label].filter(Boolean).join(', ')}
      aria-checked={selected}
      onPress={onPress}
      style={[styles.row, selected && styles.selected]}
    >
      <View style={[styles.radio, selected && { borderColor: color }]}>
        {selected && <View style={[circle(12), { backgroundColor: color }]} />}
      </View>
      <View style={styles.names}>
        <Text style={styles.name}>{title}</Text>
        {subtitle ? <Text style={styles.small}>{subtitle}</Text> : null}
      </View>
      <Text style={[styles.label, DIFFICULTY_COLORS[difficulty]]}>{label.toUpperCase()}</Text>
    </Touchable>
  );
}

/**
 * Takes the fields of the goal's week as props. A goal for next week counts down to its start and
 * shows both dates; one for this week counts down to its end.
 */
function Deadline({ nextWeek, startline, deadline }: GoalWeek) {
  const styles = useSheet(sheet);
  if (nextWeek)
    return (
      <View style={styles.notice}>
        <Text style={styles.line}>
          This week is almost over but you can create a goal for next week and start getting warmed up.
        </Text>
        <Text style={styles.name}>
          Starting in <TickingTime until={startline} />
        </Text>
        <Text style={styles.small}>{`${startline.format('MMMM D')}—${deadline.format('MMMM D')}`}</Text>
      </View>
    );
  return (
    <View style={styles.finish}>
      <Text style={styles.overline}>FINISH BY</Text>
      <View style={styles.date}>
        <Text style={styles.name}>{deadline.format('dddd, MMMM D')}</Text>
        <TickingTime until={deadline} suffix="remaining" style={styles.small} />
      </View>
    </View>
  );
}

/**
 * Several styles are shared, so a change shows in more than one place: `line` serves the header
 * and the notice, `name` and `small` serve the rows and the deadline. In the button's style array
 * `later` and `busy` both set the opacity, and `busy` comes last, so a busy button has 0.5 even
 * for next week.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { alignItems: 'center', gap: 8, paddingHorizontal: GUTTER, paddingTop: ifSmall(48, 40), paddingBottom: 18 },
  cancel: { position: 'absolute', top: 12, left: GUTTER - 14 },
  title: { ...text.title, fontSize: ifSmall(22, 28), textAlign: 'center' },
  line: { ...text.detail, textAlign: 'center' },
  alone: { marginTop: 40, fontSize: 18, lineHeight: 26 },
  note: { ...text.caption, textAlign: 'center' },
  heading: { ...text.overline, marginHorizontal: GUTTER, marginTop: 14, marginBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, height: shortPhone ? 50 : 70, paddingHorizontal: GUTTER },
  selected: { backgroundColor: '#f0f4fb' },
  radio: {
    ...circle(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.hairline,
  },
  names: { flex: 1 },
  name: { ...text.label, fontSize: ifSmall(15, 17) },
  small: text.caption,
  label: {
    ...text.overline,
    fontSize: 11,
    letterSpacing: 0.6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1.5,
    borderRadius: 7,
  },
  create: { gap: 18, padding: GUTTER, paddingBottom: 32 },
  // White text cannot be read on any of the categories' colours.
  startText: { color: '#000' },
  later: { minHeight: 42, alignSelf: 'center', opacity: 0.75 },
  busy: { opacity: 0.5 },
  notice: { alignItems: 'center', gap: 6, paddingTop: 16, borderTopWidth: 1, borderTopColor: colors.hairline },
  finish: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  overline: text.overline,
  date: { alignItems: 'flex-end' },
}));
