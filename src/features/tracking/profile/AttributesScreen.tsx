/*
 * Shows the user's goals and profile questions as a strip of tabs above a list of rows. The
 * selected tab decides which rows `rowsOfTab` returns, and `Row` turns each into a heading, a
 * question, an application card, goal cards or a grid of tiles. Answers are read with
 * `storedValue` and written through `answers`, both from the one `useQuestionnaire` call in the
 * screen. The strip reads the same values, so its progress bars and the rows rest on the same
 * data.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  DEVICES,
  GoalCards,
  Question,
  QuestionTitle,
  TileGrid,
  useQuestionnaire,
  WORKOUTS,
} from '@/shared/questionnaire';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { colors as night } from '@/shared/theme';
import { TickingAge } from '@/shared/ticking';
import { Button, Card, List, Screen, Touchable } from '@/shared/ui';
import { PageHeading } from '../PageHeading';
import { QUESTIONS } from './questions';
import { type AttributesRow, rowsOfTab, TABS } from './tabs';

/**
 * Taken from the hook's return type, so the props of the strip and the rows follow any change to
 * the hook.
 */
type Questionnaire = ReturnType<typeof useQuestionnaire>;

/**
 * Keys must be unique within a tab. So a tab needs different fields and different heading titles,
 * and can have at most one row of each type that has neither.
 */
const keyOf = (row: AttributesRow): string => ('field' in row ? row.field : 'title' in row ? row.title : row.type);

export default function AttributesScreen(props: ScreenProps<'Attributes'>) {
  const questionnaire = useQuestionnaire();
  const { viewer, storedValue } = questionnaire;
  // A link may name a tab that only other versions of the app have.
  const [tab, setTab] = useState(props.tab && rowsOfTab(props.tab).length ? props.tab : 'goals');
  // False for the first 680 ms after mounting. The age starts to tick after that, and only on iOS.
  const [settled, setSettled] = useState(false);
  const timers = useTimers();
  useEffect(() => {
    timers.after(680, () => setSettled(true));
  }, [timers]);
  // The false goes with `light={false}` on the `Screen` below. The components inside that `Screen`
  // get their styles from `useSheet` instead.
  const styles = sheet(false);
  return (
    // The background is plain, so that the rows of options can fade into its colour.
    <Screen light={false} background={night.background} edges="top">
      <List
        data={rowsOfTab(tab, viewer?.daysSinceSignup)}
        keyExtractor={keyOf}
        initialNumToRender={5}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <PageHeading icon="goals/icon.png" overline="GOALS & OBJECTIVES" title={viewer?.name ?? ''}>
              <TickingAge viewer={viewer} running={isIos && settled} suffix="years old" style={styles.age} />
            </PageHeading>
            <TabStrip tab={tab} storedValue={storedValue} onSelect={setTab} />
          </>
        }
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Row row={item} {...questionnaire} />
          </View>
        )}
      />
    </Screen>
  );
}

interface StripProps extends Pick<Questionnaire, 'storedValue'> {
  tab: string;
  onSelect: (tab: string) => void;
}

/**
 * The card's width and gap are used both by the styles and by the scroll offset in `TabStrip`.
 * Written as separate numbers there, they could drift apart, and a linked tab would open at the
 * wrong offset.
 */
const CARD = 128;
const CARD_GAP = 10;

function TabStrip({ tab, storedValue, onSelect }: StripProps) {
  const styles = useSheet(sheet);
  // A deep link may open a tab that is outside the visible part of the strip.
  const [showFirst] = useState(() => {
    // Leaves the card before the selected one in view, as a hint that the strip scrolls both ways.
    // The tab at index 3 gives (3 - 1) * 138 = 276. Index 0 gives -138 and index 1 gives 0, so
    // neither scrolls.
    const x = (TABS.findIndex(({ id }) => id === tab) - 1) * (CARD + CARD_GAP);
    // Kept in state so that the ref stays the same function. React would call a new one after each
    // render, and the strip would jump whenever a tab is selected. React may also pass null, when
    // the strip unmounts.
    return (strip: ScrollView | null) => {
      if (x > 0) requestAnimationFrame(() => strip?.scrollTo({ x, animated: false }));
    };
  });
  return (
    <ScrollView
      ref={showFirst}
      horizontal
      role="tablist"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {TABS.map(({ id, title, subtitle, icon, fields }) => {
        // Counts the truthy values, so an empty string is unanswered. With 3 of 4 fields answered
        // the bar is 75% wide. The length is the divisor, so every tab needs at least one field.
        const answered = fields.filter((slug) => storedValue(slug)).length;
        return (
          <Touchable
            key={id}
            role="tab"
            label={`${title}, ${answered} of ${fields.length} answered`}
            aria-selected={id === tab}
            onPress={() => onSelect(id)}
            style={[styles.card, id === tab && styles.selected]}
          >
            <Picture name={icon} style={styles.icon} />
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${(100 * answered) / fields.length}%` }]} />
            </View>
            <Text style={styles.cardTitle}>{title}</Text>
            <Text style={styles.cardSubtitle}>{subtitle}</Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * Each `if` returns, which narrows the type of `row` for the code after it. What reaches the end
 * is a row with a grid of tiles, for workouts or for devices.
 */
function Row({ row, answers, storedValue }: Questionnaire & { row: AttributesRow }) {
  const styles = useSheet(sheet);
  // Every heading has a line above it except "Goals".
  if (row.type === 'title')
    return (
      <Text role="heading" style={[styles.heading, row.title !== 'Goals' && styles.ruled]}>
        {row.title}
      </Text>
    );
  if (row.type === 'question')
    return (
      <Question slug={row.field} entry={QUESTIONS[row.field]} selection={storedValue(row.field)} answers={answers} />
    );
  // A user who has never applied has no stored status. The empty string stands for that, and
  // `APPLICATION_HEADINGS` has an entry for it.
  if (row.type === 'waitlist')
    return (
      <Application
        status={storedValue('coach_waitlist') ?? ''}
        onChange={(status) => answers.store('coach_waitlist', 'Waitlist', status)}
      />
    );
  // From here on the row's type is also the slug of its stored answer.
  const stored = storedValue(row.type);
  if (row.type === 'x_goal')
    return (
      <>
        <QuestionTitle title="What is your main goal?" answered={Boolean(stored)} style={styles.large} />
        <GoalCards value={stored} onChoose={(goal) => answers.store('x_goal', 'What is your goal?', goal)} />
      </>
    );
  // The two grids differ in their set of tiles, icon and hint. The hint for workouts appears on
  // every platform, the one for devices only on iOS.
  const workouts = row.type === 'workouts';
  const set = workouts ? WORKOUTS : DEVICES;
  return (
    <>
      <QuestionTitle
        title={set.heading}
        icon={workouts ? 'icons/icon_weights.png' : 'icons/icon_scale.png'}
        answered={Boolean(stored)}
      />
      {(workouts || isIos) && <Text style={styles.hint}>{set.hint}</Text>}
      <TileGrid set={set} chosen={answers.chosenOf(set)} onToggle={(key) => answers.toggle(set, key)} />
    </>
  );
}

/**
 * The keys are also the statuses from which the card offers a next step. A status that is not
 * listed has no heading.
 */
const APPLICATION_HEADINGS = new Map([
  ['', 'Ready to get started?'],
  ['applied', 'Application submitted!'],
  ['canceled', 'Application Canceled'],
]);

/**
 * Keeps no state of its own: a button passes the new status to `onChange`, and the card shows
 * whatever `status` it is given. From '' the user can apply, from "applied" cancel, and from
 * "canceled" apply again.
 */
function Application({ status, onChange }: { status: string; onChange: (status: string) => void }) {
  const styles = useSheet(sheet);
  // Undefined for an unlisted status. The card then shows the general text without a heading or an
  // "Apply" button.
  const heading = APPLICATION_HEADINGS.get(status);
  return (
    <Card style={styles.application}>
      {heading && (
        <Text role="heading" style={styles.large}>
          {heading}
        </Text>
      )}
      {status === 'applied' ? (
        <>
          <Text style={styles.thanks}>
            Thanks for submitting your application. Your answers will be reviewed by the coaching team to see if you can
            benefit from Quorvel X. Priority will be given to current Coach members. New invites sent every 1–2 months
            depending on coach availability.
          </Text>
          <Button label="Cancel" kind="secondary" onPress={() => onChange('canceled')} />
        </>
      ) : (
        <>
          <Text style={styles.hint}>
            Your application will be reviewed by the coaching team. New invites are sent every 1–2 months depending on
            coach availability.
          </Text>
          {heading && <Button label="Apply for Coach Access" onPress={() => onChange('applied')} />}
        </>
      )}
    </Card>
  );
}

/**
 * The unselected tab has a transparent border of the same width as the selected one, so selecting
 * a tab changes colours but does not move its content.
 */
const sheet = defineSheet(({ colors, text }) => ({
  // Room to scroll the last question above the keyboard.
  list: { paddingBottom: 450 },
  age: text.detail,
  strip: { gap: CARD_GAP, paddingHorizontal: GUTTER },
  card: {
    width: CARD,
    padding: 12,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: colors.card,
    opacity: 0.75,
  },
  selected: { borderColor: colors.selected, opacity: 1 },
  icon: iconStyle(26, colors.text),
  track: { height: 4, marginVertical: 10, borderRadius: 2, backgroundColor: colors.hairline },
  bar: { height: 4, borderRadius: 2, backgroundColor: colors.good },
  cardTitle: text.label,
  cardSubtitle: { ...text.caption, fontSize: 12, lineHeight: 15, color: colors.textMuted },
  row: { gap: 12, paddingHorizontal: GUTTER, paddingTop: 26 },
  heading: { ...text.title, fontSize: 26, lineHeight: 31, marginBottom: -8 },
  ruled: { paddingTop: 22, borderTopWidth: 1, borderTopColor: colors.hairline },
  large: text.heading,
  hint: text.detail,
  thanks: text.body,
  application: { gap: 14, padding: 20 },
}));
