/*
 * Draws the labelled marks for the start and the end of the eating time on a timeline: a coloured
 * box with a title and the time, and an arrow below it. Both exported functions go through one
 * helper, which gets its width and colour from them and its horizontal position from placeAt.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { fonts } from '@/shared/theme';
import { placeAt } from './place';

const START = { width: 70, color: '#08ac77' };
const END = { width: 60, color: '#d13358' };

function renderMark(title: string, time: DateTime, date: DateTime, { width, color }: typeof START) {
  const { left, shift } = placeAt(time, date, width);
  // The outer view is centred on the time, and only the box inside it is shifted; the arrow keeps
  // pointing at the exact time. At 0 percent, a box of 70 moves 35 to the right.
  return (
    <View pointerEvents="none" style={[styles.mark, { left, width, marginLeft: -width / 2 }]}>
      <View style={[styles.box, { backgroundColor: color, transform: [{ translateX: shift }] }]}>
        <Text allowFontScaling={false} style={styles.title}>
          {title}
        </Text>
        <Text allowFontScaling={false} style={styles.time}>
          {time.format('h:mm a')}
        </Text>
      </View>
      <Picture name="arrows/arrow-down.png" tint={color} fit="stretch" style={styles.arrow} />
    </View>
  );
}

export const renderStart = (title: string, time: DateTime, date: DateTime) => renderMark(title, time, date, START);

export const renderEnd = (time: DateTime, date: DateTime) => renderMark('END', time, date, END);

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, alignItems: 'center' },
  box: { alignSelf: 'stretch', height: 29, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  title: { fontFamily: fonts.medium, fontSize: 8, lineHeight: 10, letterSpacing: 1.6, color: 'rgba(255,255,255,0.8)' },
  time: { fontFamily: fonts.bold, fontSize: 13, lineHeight: 15, color: '#ffffff' },
  arrow: { width: 22, height: 10, marginTop: -3 },
});
