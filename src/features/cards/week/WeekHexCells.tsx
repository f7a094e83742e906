/*
 * Lays out a week as a zigzag of hexagons that open their day when tapped. The weekday decides
 * whether a hexagon is raised, and thereby whether its figures stand above or below it. The day's
 * steps control the look of the hexagon and its text, and the colour of the disc beside the count.
 * Steps and heart rates are looked up by date, so a day without an entry still gets its hexagon.
 */
import { View } from 'react-native';
import type { DayHeartrates } from '@/core/tarrow/summaries';
import { clamp } from '@/core/text/numeric';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { circle, fill, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { ByDay } from '../CardProps';
import { Icon } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { CARD_SIZE, pickByExceededThreshold, pt, row } from '../parts/measures';
import { formatWeekdayAndDate, inCapitals } from '../texts/figures';

/**
 * Each of the four lower days overlaps its neighbours by WIDTH / 5.8 on both sides. Seven cells
 * thus take 7 - 8 / 5.8, or about 5.6 widths, which fits into the 5.8 available.
 */
const WIDTH = (CARD_SIZE - 24) / 5.8;
const HEIGHT = (WIDTH * 14) / 15;
/**
 * Slightly more than half of HEIGHT, so that a lower hexagon sits between its raised neighbours.
 */
const RAISED = WIDTH / 2.1;
/** The days whose hexagons are higher than the others: Tuesday, Thursday and Saturday. */
const UPPER_DAYS = [2, 4, 6];

// biome-ignore format: a table
const STEP_COLORS = [[8000, '#6cde11'], [6000, '#d9ce18'], [2999, '#de9905']] as const;

interface Props {
  /**
   * Should run from Monday to Sunday. Sunday and Monday are both lower days, so heights wouldn't
   * alternate if they were adjacent.
   */
  days: readonly DayRangeEntry[];
  stepsWeek?: ByDay<number>;
  heartWeek?: ByDay<DayHeartrates>;
  handleDayPress: (day: DateTime) => void;
}

/** The days of a week as interlocking hexagons: the more steps, the larger and the more opaque. */
export function WeekHexCells({ days, stepsWeek, heartWeek, handleDayPress }: Props) {
  return (
    <View style={styles.week}>
      {days.map(({ date, moment }) => {
        // A missing entry counts as zero steps: the hexagon is faint and no step count is shown.
        const steps = stepsWeek?.[date] ?? 0;
        const { min, max } = heartWeek?.[date] ?? {};
        const upper = UPPER_DAYS.includes(moment.day());
        // 3000 steps would give an opacity of 0.27 and a scale of 0.43, which are raised to 0.5
        // and 0.94. With 8800 steps the opacity is 0.8 and the scale is capped at 1. A day without
        // steps keeps its full size.
        const look = steps
          ? { opacity: clamp(steps / 11_000, 0.5, 1), transform: [{ scale: clamp(steps / 7000, 0.94, 1) }] }
          : { opacity: 0.3 };
        // The figures are positioned absolutely, so they don't change the height of the row. Above
        // a hexagon their order is reversed, which keeps the steps closest to it in both
        // positions.
        return (
          <View key={date} style={!upper && styles.lower}>
            <Touchable label={formatWeekdayAndDate(moment)} onPress={() => handleDayPress(moment)} style={styles.cell}>
              <Picture name="cards/hexagon.png" tint="#050f14" style={[fill, look]} />
              <View style={[styles.texts, steps > 0 && steps < 5000 && styles.fewSteps]}>
                <CardText kind="label" size={9.5}>
                  {inCapitals(moment, 'ddd')}
                </CardText>
                <CardText kind="title" size={21}>
                  {moment.format('D')}
                </CardText>
              </View>
            </Touchable>
            <View style={[styles.stats, upper ? styles.statsOver : styles.statsUnder]}>
              {steps > 0 && (
                <View style={styles.stat}>
                  <View
                    style={[styles.disc, { backgroundColor: pickByExceededThreshold(steps, STEP_COLORS) ?? '#df5434' }]}
                  >
                    <Icon name="icons/icon_steps.png" size={11} color="#08141c" />
                  </View>
                  <CardText kind="strong">{TextUtils.stepCountFormat(steps)}</CardText>
                </View>
              )}
              {max && max.bpm > 120 && max.bpm !== min?.bpm && (
                <View style={styles.stat}>
                  <Icon name="icons/icon_heart.png" size={15} color={textColors.heart} />
                  <CardText size={13}>{max.bpm}</CardText>
                </View>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = lazySheet({
  week: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-start' },
  lower: { marginTop: RAISED, marginHorizontal: -WIDTH / 5.8 },
  cell: { width: WIDTH, height: HEIGHT, justifyContent: 'center' },
  texts: { alignItems: 'center' },
  fewSteps: { opacity: 0.9, transform: [{ scale: 0.88 }] },
  stats: { position: 'absolute', alignSelf: 'center', gap: pt(4) },
  statsOver: { bottom: HEIGHT + pt(7), flexDirection: 'column-reverse' },
  statsUnder: { top: HEIGHT + pt(7) },
  stat: { ...row, gap: pt(4) },
  disc: { ...circle(pt(16)), alignItems: 'center', justifyContent: 'center' },
});
