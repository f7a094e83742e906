/*
 * Draws a month as a grid of days, either as dots for the steps or as pressable day numbers with
 * marks. For the second kind, `summarizeDay` reduces the day's data to figures and an intensity,
 * and `OverviewDay` turns these into the size and opacity of the number and the marks below it.
 * The data comes in as maps by date, and nothing is kept between renders.
 */
import { View } from 'react-native';
import type { Visit } from '@/core/places/records';
import type { ComputerDay, DayHeartrates } from '@/core/tarrow/summaries';
import { clamp } from '@/core/text/numeric';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { isIos } from '@/platform/os';
import { circle, fill, ifSmall, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { ByDay } from '../CardProps';
import { Icon } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { CARD_SIZE, row } from '../parts/measures';
import { Dot, dotStyles, MonthGrid, UNKNOWN_DOT } from '../range/dots';
import { formatWeekdayAndDate } from '../texts/figures';

/**
 * A missing map and a missing day differ: without `stepsMonth` the step dots are drawn as unknown,
 * while a day that the map lacks counts as 0 steps.
 */
interface Month {
  stepsMonth?: ByDay<number>;
  heartMonth?: ByDay<DayHeartrates>;
  visitsMonth?: ByDay<readonly Visit[]>;
  computerMonth?: ByDay<ComputerDay>;
}

interface Props extends Month {
  days: readonly DayRangeEntry[];
  /** Makes the calendar half as wide as the card. */
  smaller?: boolean;
  /**
   * Without a purpose, the calendar is drawn as for `overview`. Days can be pressed only there,
   * not with `steps`.
   */
  purpose?: 'steps' | 'overview';
  handleDayPress?: (day: DateTime) => void;
}

/**
 * The full names also serve as keys, because the initials of the smaller calendar repeat (S and
 * T).
 */
const WEEKDAYS = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'];

export function MonthCalendar({ days, smaller, purpose, handleDayPress, ...month }: Props) {
  const width = smaller ? CARD_SIZE / 2 - 12 : CARD_SIZE - 16;
  // The full-size height grows with cards wider than 390 but never shrinks below the base: a base
  // of 34 becomes 37.4 on a card of 429.
  const cellHeight = smaller ? width / 6.9 : ifSmall(32, 34) * Math.max(1, CARD_SIZE / 390);
  return (
    <View>
      <View style={styles.weekdays}>
        {WEEKDAYS.map((name) => (
          <CardText key={name} kind="label" size={9} centered style={styles.weekday}>
            {smaller ? name[0] : name}
          </CardText>
        ))}
      </View>
      <MonthGrid days={days} width={width} cellHeight={cellHeight}>
        {({ date, moment }) =>
          purpose === 'steps' ? (
            <StepsDay size={cellHeight} steps={month.stepsMonth && (month.stepsMonth[date] ?? 0)} />
          ) : (
            <Touchable label={formatWeekdayAndDate(moment)} onPress={() => handleDayPress?.(moment)} style={styles.day}>
              <OverviewDay number={moment.date()} {...summarizeDay(date, month)} />
            </Touchable>
          )
        }
      </MonthGrid>
    </View>
  );
}

function StepsDay({ size, steps }: { size: number; steps?: number }) {
  // Counts above 9,000 are written on the dot, and those above 14,000 in larger, fully white text.
  // Exactly 9,000 stays without text.
  const best = (steps ?? 0) > 14_000;
  return (
    <>
      <Dot size={size} {...(steps === undefined ? UNKNOWN_DOT : dotStyles.monthSteps(steps))} />
      {steps !== undefined && steps > 9000 && (
        <CardText kind="strong" size={best ? 9.5 : 7.5} color={best ? '#fff' : 'rgba(255,255,255,0.9)'}>
          {TextUtils.stepCountFormat(steps, true)}
        </CardText>
      )}
    </>
  );
}

/** Returns the figures of a day, and an intensity from 0 to 4. */
export function summarizeDay(date: string, { stepsMonth, heartMonth, visitsMonth, computerMonth }: Month) {
  const steps = stepsMonth?.[date] ?? 0;
  // On iOS, 9,000 steps give 0.5. With step data, even a day of 0 steps gets the minimum of 0.42;
  // without any, the scale is 0.
  const scale = stepsMonth ? clamp(steps / 18_000, 0.42, 0.96) * (isIos ? 1 : 0.8) : 0;
  const peak = heartMonth?.[date]?.max?.bpm ?? 0;
  const visits = visitsMonth?.[date]?.length ?? 0;
  const productive = (computerMonth?.[date]?.productivity ?? 0) / 3600;
  const other = (computerMonth?.[date]?.unproductive ?? 0) / 3600;
  // Gains add up: a peak of 190 bpm earns both 0.4 and 0.2.
  const gains = [
    [peak > 150, 0.4],
    [peak > 180, 0.2],
    [visits > 4, 0.4],
    [visits > 8, 0.4],
    [productive > 4, 0.4],
    [productive > 8, 0.4],
    [other > 5, 0.5],
  ] as const;
  const score = gains.reduce((sum, [reached, gain]) => sum + (reached ? gain : 0), scale);
  // Counts the thresholds passed. A scale of 0.5 with a peak of 170, 5 visits and 5 productive
  // hours scores 1.7, which exceeds 1 and 1.5 and gives 2.
  const intensity = [1, 1.5, 2.2, 3].filter((threshold) => score > threshold).length;
  return { steps, scale, peak, visits, productive, other, intensity };
}

/**
 * One size for each intensity from 0 to 4, so a further threshold in `summarizeDay` needs a
 * further entry in both lists.
 */
const FONT_SIZES = ifSmall([10, 11, 12, 12.5, 13], [11, 12, 13.5, 14, 15]);

function OverviewDay({ number, ...day }: ReturnType<typeof summarizeDay> & { number: number }) {
  const { steps, scale, peak, visits, productive, other, intensity } = day;
  // Productive time takes precedence when both limits are passed. If neither is, this is false and
  // no mark is drawn.
  const screenTime = productive > 7 ? '#87e308' : other > 6 && '#ff2e18';
  return (
    <>
      {steps > 1000 && (
        <Dot size={32} scale={scale} opacity={clamp(steps / 10_000, 0.6, 1)} color="rgba(255,255,255,0.16)" />
      )}
      <CardText
        kind="strong"
        style={{ fontSize: FONT_SIZES[intensity], lineHeight: 18, opacity: 0.64 + 0.09 * intensity }}
      >
        {number}
      </CardText>
      <View style={styles.marks}>
        {visits > 4 && (
          <Icon name="icons/icon_location_solid.png" size={7.5} color={`rgba(255,255,255,${visits > 6 ? 0.9 : 0.5})`} />
        )}
        {peak > 140 && <Icon name="icons/icon_heart.png" size={8} color={peak > 160 ? '#87e308' : '#f9c100'} />}
        {screenTime && <View style={[circle(4), { backgroundColor: screenTime }]} />}
      </View>
    </>
  );
}

/**
 * The marks are positioned absolutely, so the number stays centred with or without them.
 */
const styles = lazySheet({
  weekdays: { flexDirection: 'row', marginBottom: 3 },
  weekday: { flex: 1 },
  day: { ...fill, alignItems: 'center', justifyContent: 'center' },
  marks: { position: 'absolute', bottom: 0, ...row, gap: 2 },
});
