import { StyleSheet, Text, View } from 'react-native';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { MacroColumns } from './MacroColumns';
import { renderBigLine, renderPlainLine } from './macroLines';

interface Props {
  title: string;
  totals: DayFood['totals'];
  tags?: readonly FoodTag[];
  /** For a row among others. */
  compact?: boolean;
}

/** What a day's food came to: its calories, what it is known for, and what it was made of. */
export function Macros({ title, totals, tags = [], compact }: Props) {
  const renderTag = ({ type, label }: FoodTag) => (
    <Text key={type} allowFontScaling={false} style={[styles.tag, compact && styles.tagCompact]}>
      {label}
    </Text>
  );
  return (
    <View style={[styles.content, compact && styles.contentCompact]}>
      <Text style={[styles.title, compact && styles.titleCompact]}>{title}</Text>
      {tags.length > 0 && <View style={styles.tags}>{tags.map(renderTag)}</View>}
      {compact ? renderPlainLine(totals) : renderBigLine(totals)}
      <MacroColumns totals={totals} compact={compact} />
    </View>
  );
}

const styles = StyleSheet.create({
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
});
