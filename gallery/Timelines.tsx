/*
 * Draws the timeline card twice, once for a morning and once for an evening, from the shared
 * timeline styles. Both use the same fixed places, figures and graph bars from module level. The
 * morning flag picks the start hour, the dark or light style variants and the wording. Only the
 * hour ticks are derived from the clock; the date shown is fixed text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import type { PictureName } from '@/pictures';
import { CardLayoutHelpers as Helpers, TimelineStyles as line } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { Specimen } from './Specimen';

/**
 * The two numbers are fractions of the timeline's width: where a place starts and how much it
 * covers. The coffee stop starts at 0.33 and covers 0.09, so it ends at 0.42 and leaves a gap
 * before the studio at 0.46. Start and share together should stay within 1, and names must differ
 * because they are the React keys.
 */
const places: readonly [name: string, icon: PictureName, from: number, share: number][] = [
  ['Home', 'icons/icon_sleep.png', 0, 0.3],
  ['Elm Coffee Roasters', 'icons/icon_cup.png', 0.33, 0.09],
  ['Studio on Westlake', 'icons/icon_computer.png', 0.46, 0.32],
  ['Vif', 'icons/icon_food.png', 0.83, 0.13],
];
/**
 * The third item is an extra style for the value; undefined leaves the base colour.
 */
const figures = [
  ['STEPS', '4,210', line.timelineBottomTextValueGreen],
  ['HEART RATE', '52-118', undefined],
  ['PRODUCTIVE', '41%', line.timelineBottomTextValueRed],
] as const;
/**
 * Sixty made-up heights that come out the same on every load. The product of two sines lies
 * between 0 and 1 once its sign is dropped, so a height lies between 1 and 17. Index 0 gives 0 *
 * 16 + 1 = 1, and index 1 about 0.11 * 16 + 1 = 2.8. The added 1 keeps each bar visible.
 */
const bars = Array.from({ length: 60 }, (_, index) => Math.abs(Math.sin(index * 1.7) * Math.sin(index / 9)) * 16 + 1);

export default function Timelines() {
  return (
    <>
      <Timeline morning />
      <Timeline />
    </>
  );
}

/**
 * Leaving the flag out gives the evening variant.
 */
function Timeline({ morning = false }) {
  // Going back to the start of the day first drops the present time, so the result does not depend
  // on when the gallery is opened: 6 hours in for the morning, 15 for the evening. The ticks cover
  // the 7 hours from there.
  const start = now()
    .startOf('day')
    .add(morning ? 6 : 15, 'hours');
  // Fractions become percentages here, so 0.3 turns into a width of 30%. A place that starts
  // beyond 0.7 gets the style that turns its name towards the end; of the four, only the last one
  // at 0.83 does.
  return (
    <Specimen name={`TimelineStyles, renderHourlyTimeTicksBetween: ${morning ? 'morning' : 'evening'}`}>
      <View style={styles.wide}>
        <View style={[line.xTimeline, morning ? line.morningTop : line.eveningTop]}>
          <View style={line.xTimelinePlaces}>
            <View style={line.xTimelinePlacesList}>
              {places.map(([name, icon, from, share]) => (
                <View key={name} style={[line.xTimelinePlace, { left: `${from * 100}%`, width: `${share * 100}%` }]}>
                  <View style={[line.xTimelineFill, morning ? line.xTimelineFillDark : line.xTimelineFillLight]} />
                  <Picture name={icon} tint="#7d95a5" style={[line.xTimelineIcon, line.xTimelineIconCentered]} />
                  <View style={line.xTimelinePlaceInfo}>
                    <View style={[line.xTimelinePlaceName, from > 0.7 && line.xTimelinePlaceNameTowardsEnd]}>
                      <Text numberOfLines={1} style={line.xTimelinePlaceNameText}>
                        {name}
                      </Text>
                    </View>
                  </View>
                </View>
              ))}
            </View>
          </View>
          <View style={[line.xTimelineTicks, morning && line.xTimelineTicksLight]}>
            {Helpers.renderHourlyTimeTicksBetween(start, start.add(7, 'hours'))}
          </View>
          <View style={line.xTimelineDate}>
            <Text
              style={[line.xTimelineDateMonth, morning ? line.xTimelineDateMonthDark : line.xTimelineDateMonthLight]}
            >
              JUN
            </Text>
            <Text style={[line.xTimelineDateDay, morning ? line.xTimelineDateDayDark : line.xTimelineDateDayLight]}>
              18
            </Text>
          </View>
        </View>
        <View style={line.timelineBottom}>
          <Picture name="backgrounds/glow.jpg" style={line.timelineBottomImage} />
          <View style={line.timelineBottomContents}>
            <Text style={line.timelineBottomDayTitle}>Thursday {morning ? 'morning' : 'evening'}</Text>
            {figures.map(([title, value, color]) => (
              <View key={title} style={line.timelineBottomRow}>
                <View style={line.timelineBottomText}>
                  <Text style={line.timelineBottomTextTitle}>{title}</Text>
                  <Text style={[line.timelineBottomTextValue, color]}>{value}</Text>
                </View>
                <View style={line.timelineBottomMain}>
                  <View style={line.timelineBottomMainGraphCenterLine} />
                  <View style={[line.timelineBottomMainGraph, styles.bars]}>
                    {bars.map((height, index) => (
                      // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
                      <View key={index} style={[styles.bar, { height }]} />
                    ))}
                  </View>
                </View>
              </View>
            ))}
          </View>
        </View>
      </View>
    </Specimen>
  );
}

/**
 * Centred alignment makes the bars grow up and down from the middle line. Sixty bars of 3 points
 * need 180 points, and the remaining width is shared out between them.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -14 },
  bars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { width: 3, borderRadius: 1.5, backgroundColor: '#29befc' },
});
