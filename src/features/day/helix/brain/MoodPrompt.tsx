/*
 * Draws a pill that grows with the day and takes on more content as it gets room. The width, the
 * texts and the plus sign all follow from `percent`, and one press handler covers the whole pill.
 * The thresholds are independent of each other: at 52 the title is shown together with the short
 * subtitle and the small plus, and the long subtitle has to wait until the value is above 60.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts, themeOf } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  /**
   * Without a handler the pill is still drawn, but a press has nothing to call.
   */
  handleMoodPress?: () => void;
}

/** Asks for the user's mood, if they haven't entered one today. */
export const MoodPrompt = memo(function MoodPrompt({ percent, light, handleMoodPress }: Props) {
  const styles = sheet(light);
  // Below 55 the pill is tight, so it gets less padding, a smaller plus and another subtitle
  // colour. At 54 it is 51.5% wide with the narrow padding, at 55 it is 52.5% wide with the full
  // one.
  const early = percent < 55;
  const look = themeOf(light).colors;
  return (
    <Touchable
      onPress={handleMoodPress}
      label="Track your mood"
      style={[styles.box, early && styles.narrowBox, { width: `${percent - 2.5}%`, marginLeft: percent < 60 ? 4 : 6 }]}
      underlay={light ? '#dce0f4' : 'rgba(0,0,0,0.2)'}
    >
      <Picture name={TextUtils.getIconImage('mood')} tint="#1067bf" style={styles.icon} />
      <View style={styles.texts}>
        {percent > 50 && (
          <Text allowFontScaling={false} numberOfLines={1} style={styles.title}>
            How are you feeling?
          </Text>
        )}
        <Text numberOfLines={1} style={[styles.subtitle, { color: early ? look.textSoft : look.textQuiet }]}>
          {percent > 60 ? 'Track your mood now!' : 'Track mood'}
        </Text>
      </View>
      {percent > 45 && <Text style={[styles.plus, early && styles.smallPlus]}>+</Text>}
    </Touchable>
  );
});

const sheet = defineSheet(({ colors }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: '#1c83ec',
  },
  narrowBox: { gap: 6, paddingHorizontal: 10 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.medium, fontSize: 14, color: colors.text },
  subtitle: { fontFamily: fonts.regular, fontSize: 11 },
  plus: { position: 'absolute', right: '5%', fontFamily: fonts.regular, fontSize: 24, color: '#1c83ec' },
  smallPlus: { fontSize: 18 },
}));
