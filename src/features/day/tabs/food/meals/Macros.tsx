/*
 * Shows the totals of some food from top to bottom: title, tags, a coloured line and a column for
 * each macronutrient. One `compact` flag runs through everything, choosing smaller styles, another
 * kind of line, and columns that leave out small amounts. The tags and the line are optional,
 * while the three columns are always laid out, even if one stays blank.
 */
import { Text, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { PlainLine, renderBigLine } from './macroLines';

interface Props {
  title: string;
  totals: DayFood['totals'];
  tags?: readonly FoodTag[];
  /** Smaller, to fit into a row of the day's timeline. */
  compact?: boolean;
}

/** The calories, tags and macronutrients of a day's food. */
export function Macros({ title, totals, tags = [], compact }: Props) {
  // The type is the key, so a list shouldn't hold two tags of the same type.
  const renderTag = ({ type, label }: FoodTag) => (
    <Text key={type} allowFontScaling={false} style={[styles.tag, compact && styles.tagCompact]}>
      {label}
    </Text>
  );
  // The full layout has no line at 200 kilocalories or less, because renderBigLine returns false
  // there. The compact line has no such limit. Compact styles come later in their arrays, so that
  // they win over the same property of the normal style.
  return (
    <View style={[styles.content, compact && styles.contentCompact]}>
      <Text style={[styles.title, compact && styles.titleCompact]}>{title}</Text>
      {tags.length > 0 && <View style={styles.tags}>{tags.map(renderTag)}</View>}
      {compact ? <PlainLine {...totals} /> : renderBigLine(totals)}
      <MacroColumns totals={totals} compact={compact} />
    </View>
  );
}

/**
 * The columns appear in this order. `trace` is the largest amount the compact layout leaves out:
 * 10 g of carbohydrates is hidden, 10.5 g is shown. Each key has to be a field of the totals.
 */
const KINDS = [
  { key: 'carbohydrates', name: 'CARBS', color: '#f7334a', trace: 10 },
  { key: 'fat', name: 'FAT', color: '#30bef3', trace: 5 },
  { key: 'protein', name: 'PROTEIN', color: '#7ee638', trace: 5 },
] as const;

interface MacroColumnsProps {
  totals: NutrientWorkspace;
  /** Smaller, and leaves out a macro of only a few grams. */
  compact?: boolean;
}

/** The grams of carbohydrates, fat and protein, in columns whose widths depend on the grams. */
function MacroColumns({ totals, compact }: MacroColumnsProps) {
  const { fiber, sugar } = totals;
  // Shared by the fiber and sugar texts, which appear only under the carbohydrates, and only above
  // 5 g and 10 g.
  const part = [styles.part, compact && styles.partCompact];
  return (
    <View style={styles.columns}>
      {KINDS.map(({ key, name, color, trace }) => {
        // Shown without its decimals, so 29.9 reads "29g". Fiber and sugar are rounded instead:
        // 5.6 reads "6g".
        const grams = totals[key];
        // A hidden macro loses its texts and its minimum width, but its column stays and still
        // takes a narrow share of the row.
        const shown = !compact || grams > trace;
        const carbohydrates = key === 'carbohydrates';
        // With a flexBasis of 0 the grams alone divide the row: 60, 20 and 20 g take 60%, 20% and
        // 20%, as long as the minimum width allows it. The limits keep a macro of 0 g from
        // vanishing and count 150 g as 100, so that one large amount can't squeeze out the others.
        return (
          <View
            key={key}
            style={[styles.column, shown && styles.room, { flexGrow: Math.min(100, Math.max(1, grams)) }]}
          >
            {shown && (
              <>
                <Text style={[styles.grams, compact && styles.gramsCompact]}>{Math.trunc(grams)}g</Text>
                <Text style={[styles.name, compact && styles.nameCompact, { color }]}>{name}</Text>
                {carbohydrates && fiber > 5 && <Text style={part}>{Math.round(fiber)}g fiber</Text>}
                {carbohydrates && sugar > 10 && <Text style={part}>{Math.round(sugar)}g sugar</Text>}
              </>
            )}
          </View>
        );
      })}
    </View>
  );
}

/**
 * `columns` has to stretch because `content` centres its children. Otherwise the row would be no
 * wider than its contents need, with no spare width for the grams to divide.
 */
const styles = lazySheet({
  content: { alignItems: 'center', gap: 10, paddingVertical: 14, paddingHorizontal: 16 },
  contentCompact: { gap: 8, padding: 12, paddingHorizontal: 12 },
  title: { fontFamily: fonts.medium, fontSize: ifSmall(17, 20), textAlign: 'center', color: '#ffffff' },
  titleCompact: { fontSize: ifSmall(14, 16) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  tag: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    fontSize: 11,
    color: '#cde1ff',
    backgroundColor: 'rgba(205,225,255,0.14)',
  },
  tagCompact: { paddingHorizontal: 7, paddingVertical: 2, fontSize: ifSmall(7, 9) },
  columns: { flexDirection: 'row', alignSelf: 'stretch' },
  column: { flexShrink: 1, flexBasis: 0, alignItems: 'center' },
  // The fewer grams, the narrower the column. Without a minimum, a name such as "PROTEIN" could be wider than its column,
  // and overlap the name next to it.
  room: { minWidth: 58 },
  grams: { fontFamily: fonts.bold, fontSize: ifSmall(18, 22), color: '#ffffff' },
  gramsCompact: { fontSize: 16 },
  name: { fontFamily: fonts.medium, fontSize: 10, letterSpacing: 1.4 },
  nameCompact: { fontSize: 9, letterSpacing: 1 },
  part: { marginTop: 2, fontFamily: fonts.regular, fontSize: 11, color: 'rgba(205,225,255,0.7)' },
  partCompact: { marginTop: 0, fontSize: 9 },
});
