/*
 * Draws one pressable line of a city list: the flag, a title with an optional subtitle, a text on
 * the right and an optional arrow. The caller supplies the finished texts, while the city itself
 * gives only the country code of the flag and the parameter of the map that a press opens. So two
 * lists can word the same city differently and still lead to the same screen.
 */
import { Text, View } from 'react-native';
import type { SeenCity } from '@/core/places/summaries';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, useSheet, useTheme } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { CountryFlag } from '../parts/CountryFlag';

interface Props {
  city: SeenCity;
  title: string;
  /**
   * An empty string is left out like a missing one, so no blank line takes up height under the
   * title.
   */
  subtitle?: string;
  /** Names the top places in the city. May begin with the number of days that the user has spent there. */
  line: string;
  /**
   * Changes only the look; the row can be pressed without it too.
   */
  arrow?: boolean;
}

/** Opens the city's map. */
export function CityRow({ city, title, subtitle, line, arrow }: Props) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  const { push } = useNavigation();
  return (
    <Touchable label={title} underlay={colors.pressed} onPress={() => push('CityMap', { city })} style={styles.row}>
      <CountryFlag code={city.countryCode} width={50} height={32} />
      <View style={styles.names}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      <Text style={styles.line}>{line}</Text>
      {arrow && <Picture name="arrows/arrow_right.png" style={styles.arrow} />}
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(8, 12),
    paddingHorizontal: GUTTER,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderColor: colors.hairline,
  },
  names: { flex: 5 },
  title: { ...text.label, fontSize: ifSmall(15, 17) },
  subtitle: { ...text.caption, color: colors.textSoft },
  line: {
    ...text.caption,
    flex: 6,
    maxWidth: 240,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'right',
    color: colors.textMuted,
  },
  arrow: { ...iconStyle(16, colors.textQuiet), marginHorizontal: -4 },
}));
