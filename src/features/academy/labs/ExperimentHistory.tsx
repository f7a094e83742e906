/*
 * Lists past experiments in groups by habit, with a row for each run and, after a single run, a
 * button to test the habit again. It keeps no state: the groups come from the parent, and presses
 * go back through the two callbacks. Each row works out its days, outcome and stars from the
 * experiment alone.
 */
import { Text, View } from 'react-native';
import { daysOfExperiment } from '@/core/user/experimentDays';
import type { Experiment } from '@/core/user/records';
import { Picture } from '@/shared/picture';
import { StarRating } from '@/shared/rating';
import { defineSheet, iconStyle, pillShape, useSheet, useTheme } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { EmojiPlate, rowStyle } from '../parts';
import type { ExperimentHistoryGroup } from './labsState';

/**
 * Both callbacks must cope with missing ids, since a group may lack its habit.
 */
interface Props {
  groups: readonly ExperimentHistoryGroup[];
  onOpen: (experimentId?: string) => void;
  onRepeat: (habitId?: string, benefitId?: string) => void;
}

/**
 * A group is expected to hold at least one run, because the first run's id is its key. One run
 * reads "Tested once" and offers "Test Again"; three runs read "Repeated 3 times" and offer no
 * button.
 */
export function ExperimentHistory({ groups, onOpen, onRepeat }: Props) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.heading}>
        Experiment History
      </Text>
      {groups.map(({ habitId, habit, history }) => (
        <View key={history[0]?.id} style={styles.group}>
          <View style={styles.habit}>
            <EmojiPlate emoji={habit?.icon} size={44} />
            <View style={styles.texts}>
              <Text style={styles.title}>{habit?.title}</Text>
              <Text style={styles.count}>
                {history.length > 1 ? `Repeated ${history.length} times` : 'Tested once'}
              </Text>
            </View>
          </View>
          {history.map((experiment) => (
            <PastExperiment key={experiment.id} experiment={experiment} onPress={() => onOpen(experiment.id)} />
          ))}
          {history.length === 1 && (
            <Button
              small
              kind="secondary"
              label="Test Again"
              onPress={() => onRepeat(habitId, habit?.benefitId)}
              style={styles.again}
            />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The row is one touchable with a spoken label and value of its own, so changes to the visible
 * text must be made there too. A successful run with four stars has the value "Success, 4 of 5
 * stars".
 */
function PastExperiment({ experiment, onPress }: { experiment: Experiment; onPress: () => void }) {
  const styles = useSheet(sheet);
  const { habit, logEntries, success, review } = experiment;
  const { first, last } = daysOfExperiment(experiment);
  // Only the last day carries the year. A missing day leaves its side of the dash empty.
  const days = `${first?.format('MMM D') ?? ''} – ${last?.format('MMM D, YYYY') ?? ''}`;
  // Only the first review counts. Without one the rating is 0, which hides the stars and leaves
  // them out of the spoken value.
  const rating = review?.[0]?.rating ?? 0;
  // A `success` that is missing counts as no result, just like false. The pill shows this text in
  // capitals, while the spoken value keeps it as written.
  const outcome = success ? 'Success' : 'No result';
  return (
    <Touchable
      label={`${habit?.title ?? 'Experiment'}, ${days}`}
      value={rating > 0 ? `${outcome}, ${rating} of 5 stars` : outcome}
      onPress={onPress}
      underlay={useTheme().colors.pressed}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text style={styles.days}>{`${logEntries?.length ?? 0}x · ${days}`}</Text>
        <View style={styles.outcome}>
          <View style={pillShape(success ? '#4aa53d' : '#db225f')}>
            <Text style={[styles.result, success ? styles.success : null]}>{outcome.toUpperCase()}</Text>
          </View>
          {rating > 0 && <StarRating small rating={rating} color="#637596" />}
        </View>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

/**
 * `overflow: 'hidden'` on the group cuts the rows and their pressed colour to its rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => ({
  section: { gap: 12 },
  heading: text.value,
  group: { borderRadius: 18, overflow: 'hidden', backgroundColor: colors.card },
  habit: { ...rowStyle(12), padding: 14 },
  texts: { flex: 1, gap: 2 },
  title: text.label,
  count: { ...text.caption, color: colors.textMuted },
  row: { ...rowStyle(12), paddingHorizontal: 16, paddingVertical: 11, borderTopWidth: 1, borderColor: colors.hairline },
  days: { ...text.detail, color: colors.text },
  outcome: { ...rowStyle(10), marginTop: 2 },
  result: { ...text.overline, fontSize: 11, lineHeight: 13, color: colors.text },
  success: { color: colors.onSelected },
  arrow: iconStyle(16, colors.textQuiet),
  again: { marginHorizontal: 14, marginTop: 2, marginBottom: 14 },
}));
