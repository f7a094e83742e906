import { Text, View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  regular,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { getFastingSteps } from './stages';

// The components in this file are the rows beside the ring. From top to bottom: a heading, the last meal before the fast,
// the stages of the fast, and the meal that ended it.

const MARKS = ifSmall(30, 36);

/** Only shown during the first 24 hours. After that the stages need the space. */
export function FastingHeading({ hours, title }: { hours: number; title?: string }) {
  const styles = useSheet(sheet);
  if (hours >= 24) return null;
  return (
    <View style={[styles.row, styles.headingRow]}>
      <View style={styles.marks}>
        <Picture name="icons/icon_lightning.png" style={styles.bolt} />
      </View>
      {title ? <Text style={styles.heading}>{title}</Text> : null}
    </View>
  );
}

interface MealProps {
  title: string;
  time?: string;
  imageUrl?: string | null;
  /** Smaller type, for a long title. */
  small?: boolean;
  /** A taller photo, for a title of several lines. */
  tall?: boolean;
  lines?: number;
}

export function FastingMeal({ title, time, imageUrl, small, tall, lines = 2 }: MealProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.row}>
      <View style={[styles.photo, tall && styles.photoTall]}>
        <Picture name="icons/icon_food_small.png" style={styles.food} />
        {imageUrl ? <RemoteImage source={{ uri: imageUrl }} style={fill} resizeMode="cover" /> : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={lines} style={small ? styles.titleSmall : styles.title}>
          {title}
        </Text>
        {time ? <Text style={styles.note}>{time}</Text> : null}
      </View>
    </View>
  );
}

/** Lists the stages that the body has gone through after `hours` of fasting. A `finished` fast ends in "Breaking fast". */
export function FastingStages({ hours, finished }: { hours: number; finished?: boolean }) {
  const styles = useSheet(sheet);
  return getFastingSteps(hours, finished).map(({ kind, text, color }) => {
    const stage = kind === 'stage';
    return (
      <View key={text} style={styles.row}>
        <View style={styles.marks}>
          <View
            style={stage ? [styles.stage, { borderColor: color }] : [styles.connector, { backgroundColor: color }]}
          />
        </View>
        <Text style={[styles.texts, stage ? styles.stageTitle : styles.note]}>{text}</Text>
      </View>
    );
  });
}

const sheet = defineSheet(({ colors }) => ({
  bolt: iconStyle(16, colors.textQuiet),
  food: iconStyle(16, colors.textSoft),
  row: { flexDirection: 'row', alignItems: 'center', gap: ifSmall(6, 8) },
  headingRow: { marginBottom: 8 },
  marks: { width: MARKS, alignItems: 'center' },
  texts: { flex: 1 },
  heading: { ...textStyle(bold, ifSmall(9, 10), colors.textQuiet), flex: 1, letterSpacing: 1 },
  photo: {
    ...circle(MARKS),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.panel,
  },
  photoTall: { height: 52 },
  stage: { ...circle(18), borderWidth: 3 },
  connector: { width: 3, height: 18, marginVertical: 2, borderRadius: 2 },
  title: textStyle(medium, ifSmall(13, 15), colors.text),
  titleSmall: textStyle(medium, ifSmall(11, 13), colors.text),
  stageTitle: textStyle(bold, ifSmall(11, 13), colors.text),
  note: textStyle(regular, ifSmall(10, 11), colors.textSoft),
}));
