import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import type { DaySection } from '../types';
import { Box } from './Box';
import { type BoxKindName, kindOf } from './kinds';

interface StatBoxProps {
  kind: BoxKindName;
  icon: PictureName;
  title?: string | false;
  value?: string | false;
  /** Small lines under the value. Empty ones are left out. */
  lines?: readonly (string | false | undefined)[];
  light?: boolean;
  /** Puts the icon above the texts. */
  compact?: boolean;
  /** For large system text. */
  zoomed?: boolean;
  /** Moves the icon down by this many points. */
  iconDrop?: number;
  /** Takes no more height than it needs. */
  fixed?: boolean;
  /** The section that the box opens. Without it, or without the handler, the box isn't a button. */
  section?: DaySection;
  handleDayPress?: (section: DaySection) => void;
}

/** One number of the day with its icon. */
export function StatBox(props: StatBoxProps) {
  const { kind, icon, title, value, light, compact, zoomed, iconDrop = 0, fixed, section, handleDayPress } = props;
  const lines = (props.lines ?? []).filter(Boolean);
  const colors = kindOf(kind);
  const accent = light ? colors.accentLight : colors.accent;
  return (
    <Box
      kind={kind}
      label={[title, value, ...lines].filter(Boolean).join(', ')}
      light={light}
      fixed={fixed}
      onPress={section && handleDayPress && (() => handleDayPress(section))}
    >
      <View style={[styles.content, compact && styles.compact]}>
        <Picture name={icon} tint={accent} style={[zoomed ? styles.bigIcon : styles.icon, { marginTop: iconDrop }]} />
        <View style={styles.texts}>
          {title ? (
            <Text numberOfLines={1} style={[styles.title, { color: accent }]}>
              {title}
            </Text>
          ) : null}
          {value ? <Text style={styles.value}>{value}</Text> : null}
          {lines.map((line) => (
            <Text key={`${line}`} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
      </View>
    </Box>
  );
}

const styles = lazySheet({
  content: { flexDirection: 'row', padding: 8, paddingBottom: 12, minHeight: 32, gap: 8 },
  compact: { flexDirection: 'column', padding: 6, paddingBottom: 6, gap: 4 },
  icon: { width: 22, height: 22 },
  bigIcon: { width: 28, height: 28 },
  texts: { flexShrink: 1, justifyContent: 'center' },
  title: { fontFamily: fonts.medium, fontSize: ifSmall(10, 11), letterSpacing: 2 },
  value: { fontFamily: fonts.medium, fontSize: ifSmall(12, 13), color: '#ffffff' },
  line: { fontFamily: fonts.regular, fontSize: ifSmall(9, 10), color: 'rgba(255,255,255,0.7)' },
});
