/*
 * Shows the most recent glucose and ketone readings and offers buttons for entering new values and
 * lab results. useHistory connects the screen to TarrowStore: it is given a function that fetches
 * the last week and one that picks the two readings from the store. Each reading then goes to
 * Reading, which decides between a value, a spinner and nothing. The buttons save nothing
 * themselves but open the BloodAdd screen with the type to enter.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, textSize, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { LoadFailure, Page, Screen, Spinner, Touchable } from '@/shared/ui';
import { PageHeading } from '../PageHeading';
import { fetchSince, useHistory } from './useHistory';

/**
 * Kept outside the component so that useHistory gets the same array on every render.
 */
const STORES = [TarrowStore];

/** For each button, its caption and the back end's name for the lab test. */
const LAB_TESTS = {
  'VITAMINS & MINERALS': {
    'VITAMIN D': 'Vitamin D 25-Hydroxy',
    CALCIUM: 'Calcium',
    MAGNESIUM: 'Magnesium',
    'VITAMIN B12': 'Vitamin B12',
    FOLATE: 'Folate',
  },
  LIPIDS: { 'TOTAL CHOLESTEROL': 'Cholesterol', LDL: 'LDL', HDL: 'HDL', TRIGLYCERIDES: 'Triglycerides' },
};

/**
 * One shape for both kinds of reading, so that a single component can show them. All but fetched
 * are missing when the week has no reading.
 */
interface Latest {
  value?: number;
  time?: DateTime;
  source?: string;
  /**
   * Tells a type that is still loading from one that was loaded without a reading.
   */
  fetched: boolean;
}

/**
 * A function rather than a constant, so the week moves along while the app stays open.
 */
const weekAgo = () => now().subtract(7, 'days');

function buildBloodHistoryState(userId: string): Record<'glucose' | 'ketone', Latest> {
  // Both ends are included, so the range covers today and the seven days before it.
  const days = TextUtils.getDayRange(weekAgo(), now());
  // Only the first item is used, so this relies on the store listing the newest reading first. An
  // empty list gives undefined, which the spread below accepts without adding any field.
  const [sugar] = TarrowStore.getBloodsugarForDays(userId, days).items;
  const [ketone] = TarrowStore.getKetonesForDays(userId, days).items;
  // The stores keep the number under glucose or ketone, and it is copied to value for Reading. The
  // names passed to getTypeFetched must match those in fetchReadings, or the spinner would wait
  // for a type that is never requested.
  return {
    glucose: { ...sugar, value: sugar?.glucose, fetched: TarrowStore.getTypeFetched('bloodsugar') },
    ketone: { ...ketone, value: ketone?.ketone, fetched: TarrowStore.getTypeFetched('ketones') },
  };
}

/**
 * Asks for the same seven days back that buildBloodHistoryState reads. If one of the two changes,
 * the other has to follow.
 */
const fetchReadings = (userId: string) => fetchSince(weekAgo(), userId, ['bloodsugar', 'ketones']);

export default function BloodHistoryScreen() {
  const {
    entries: { glucose, ketone },
    request,
  } = useHistory(STORES, buildBloodHistoryState, fetchReadings);
  const styles = sheet(false);
  return (
    <Screen>
      <Page contentContainerStyle={styles.page}>
        <PageHeading
          emoji="💉"
          title="Blood Levels"
          line="Quorvel is not medical advice, but blood levels can be input and stored for convenient storage"
        />
        {request.isError && <LoadFailure {...request} what="Recent readings" style={styles.failure} />}
        <Group title="GLUCOSE">
          <Reading {...glucose} unit="mg/dL" />
          <AddButton caption="ADD NEW MEASUREMENT" label="Add glucose" type="glucose" />
        </Group>
        <Group title="KETONES">
          <Reading {...ketone} unit="mmol/L" />
          <AddButton caption="ADD NEW MEASUREMENT" label="Add ketones" type="ketone" />
        </Group>
        <Text role="heading" style={styles.subtitle}>
          Lab Tests
        </Text>
        {Object.entries(LAB_TESTS).map(([title, levels]) => (
          <Group key={title} title={title}>
            {Object.entries(levels).map(([caption, subtype]) => (
              <AddButton key={subtype} caption={caption} type="blood" subtype={subtype} />
            ))}
          </Group>
        ))}
      </Page>
    </Screen>
  );
}

/**
 * Lays out a section as two columns, with the title at the left, aligned towards its contents. The
 * contents get 2.5 times the title's share of the width.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.group}>
      <Text role="heading" style={styles.groupTitle}>
        {title}
      </Text>
      <View style={styles.contents}>{children}</View>
    </View>
  );
}

function Reading({ value, time, source, fetched, unit }: Latest & { unit: string }) {
  const styles = useSheet(sheet);
  // The value is checked before fetched, so a reading that is already stored shows at once while
  // newer ones load. Without one, a spinner holds the place until the type is fetched, and then
  // only the button below remains.
  if (!value) return fetched ? null : <Spinner color="#fff" style={styles.waiting} />;
  return (
    <View style={styles.reading}>
      <Text style={styles.value}>
        {value} <Text style={styles.unit}>{unit}</Text>
      </Text>
      {time && (
        <Text style={styles.time}>
          <TimeAgo time={time} /> from {source ?? ''}
        </Text>
      )}
    </View>
  );
}

/**
 * The lab tests are told apart by their captions, but both measurement buttons have the same
 * caption. These pass a label of their own, so that a screen reader can distinguish glucose from
 * ketones.
 */
function AddButton(props: { caption: string; label?: string; type: string; subtype?: string }) {
  const { caption, label = caption, type, subtype } = props;
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // For a lab test, subtype is the back end's name and not the caption. Glucose and ketones leave
  // it undefined, as their type says enough.
  return (
    <Touchable label={label} onPress={() => navigation.navigate('BloodAdd', { type, subtype })} style={styles.button}>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={styles.plus}>+</Text>
    </Touchable>
  );
}

/**
 * The sizes depend on the screen as well as on the theme: ifSmall picks the first number on small
 * screens, and big phones get the larger numerals for a reading.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { paddingBottom: 40 },
  failure: { paddingTop: 0 },
  subtitle: { ...text.heading, marginTop: 22, marginBottom: 16, textAlign: 'center' },
  group: {
    flexDirection: 'row',
    gap: 16,
    marginHorizontal: GUTTER,
    paddingVertical: ifSmall(12, 20),
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
  groupTitle: { ...text.overline, flex: 1, fontSize: ifSmall(10, 12), marginTop: 14, textAlign: 'right' },
  contents: { flex: 2.5, gap: 8 },
  waiting: { height: 68, borderRadius: 12, backgroundColor: colors.card },
  reading: { marginBottom: 4 },
  value: { ...text.numeral, ...(getSizes().bigPhone ? textSize(48, 56) : textSize(42, 48)) },
  unit: { ...text.label, color: colors.textMuted },
  time: { ...text.caption, color: colors.textMuted },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.card,
  },
  caption: { ...text.overline, fontSize: ifSmall(10, 13), color: colors.text },
  plus: { ...text.heading, color: colors.selected },
}));
