/*
 * Draws the week cards whose days run from left to right, and lists the web pages with their
 * charts. The components add what lies around the charts: day columns, strip names, titles, moods
 * and the bars of sleep. Charts and drawings meet only through the style sheet at the end, which
 * places both as shares of the card's size. Moving a chart's frame therefore means checking the
 * columns and strip names that belong to it.
 */
import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { fill, inkBlue, lazySheet, paleBlue } from '@/shared/styling';
import { chartUrl, getWebViewUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPages } from '../layoutGroup';
import { Footnote, Icon, Title } from '../parts/blocks';
import { CardText, LightBackgroundContext, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt, row } from '../parts/measures';
import { PRODUCTIVITY_CHART_BOUNDS, ProductivityLabels } from '../parts/ProductivityLabels';
import { AxisBar, sleepPeriodsOf } from '../parts/timeline';
import { Moods } from '../range/Moods';

/** The web pages of the layouts on which the days of a week run from left to right. */
export const weekdayColumnWebPages = (card: Card): EmbeddedWebPages => [
  {
    on: 'computer_week',
    url: chartUrl(card, 'productivity', card.date, '7/?style=solid&base=light'),
    frame: styles.computer,
    light: true,
  },
  { on: 'glucose_week', url: getWebViewUrl(card, 'glucose_week'), frame: styles.blood },
  { on: 'ketones_week', url: getWebViewUrl(card, 'ketones_week'), frame: styles.blood },
  {
    on: card.heart ? ['glucose_week', 'mood_week', 'ketones_week'] : ['glucose_week', 'mood_week'],
    name: 'heart',
    url: chartUrl(card, 'heartday', card.date, `${card.days?.length ?? 7}/?base=dark&inline=true`),
    frame: styles.heart,
  },
];

/**
 * Five weekdays with flex 1 and a weekend with flex 2 divide the width into seven equal parts, so
 * the weekend covers two days. The names are fixed and don't follow the card's date, so they fit a
 * range that starts on a Monday.
 */
function Weekdays({ style }: { style: StyleProp<ViewStyle> }) {
  // The lines between the columns take their colour from the background: dark ink on a light one,
  // pale blue otherwise. The weekend is the last column and gets no line.
  const borderColor = useContext(LightBackgroundContext) ? inkBlue(0.14) : paleBlue(0.1);
  return (
    <View style={[styles.weekdays, style]}>
      {['MON', 'TUE', 'WED', 'THU', 'FRI', 'WEEKEND'].map((name) => (
        <View key={name} style={name === 'WEEKEND' ? styles.weekend : [styles.weekday, { borderColor }]}>
          <CardText kind="label" size={9.5} centered>
            {name}
          </CardText>
        </View>
      ))}
    </View>
  );
}

/**
 * The columns start pt(14) above the chart and are higher by the same amount, so both end at the
 * same lower edge and the names stand above the chart. Without a productivity value, `productive`
 * is passed as undefined.
 */
export const ComputerWeek = ({ computer }: Card) => (
  <>
    <Weekdays style={styles.computerDays} />
    <ProductivityLabels computer={computer} productive={computer?.productivity ? 'Very Productive' : undefined} />
    <Footnote>{'Synced from RescueTime'.toUpperCase()}</Footnote>
  </>
);

/**
 * `top` is measured from the upper edge of the parent, because the row is positioned absolutely.
 * Icon and text share one colour.
 */
function StripName({
  icon,
  color,
  top,
  children,
}: {
  icon: PictureName;
  color: string;
  top: number;
  children: string;
}) {
  return (
    <View style={[styles.stripName, { top }]}>
      <Icon name={icon} size={11} color={color} />
      <CardText kind="label" size={8} color={color}>
        {children}
      </CardText>
    </View>
  );
}

/**
 * Shared by the mood and blood layouts, which have the heart rate chart at the same place. That
 * chart starts at 0.77 of the card's size, so the name at 0.8 lies just inside its upper edge.
 */
const DaysAndHeart = () => (
  <>
    <Weekdays style={styles.bloodDays} />
    <StripName icon="icons/icon_heart.png" color={textColors.red} top={0.8 * CARD_SIZE}>
      HEART RATE
    </StripName>
  </>
);

/**
 * The heart rate chart under its name is a web page, the one called 'heart' in the list above. The
 * moods are drawn here from the card's own data.
 */
export const MoodWeek = (card: Card) => (
  <>
    <DaysAndHeart />
    <Moods {...card} />
  </>
);

/**
 * From top to bottom: the week's nights, a chart of blood sugar or ketones, and a chart of the heart rate. The charts are
 * web pages.
 */
export function BloodWeek({ layout, title = '', sleep, date }: Card) {
  // Two layouts share this component. Any layout other than 'glucose_week' is treated as ketones,
  // in the title and in the condition for the sleep strip.
  const sugar = layout === 'glucose_week';
  // Ready-made items win over nights. An empty `items` list counts as present, so the nights are
  // consulted only if `items` is null or undefined.
  const spells = sleep?.items ?? sleep?.nights?.flatMap(sleepPeriodsOf) ?? [];
  // The strip spans seven days from the midnight at which the card's first day begins. A date of 4
  // March, 15:00 gives a strip from 4 March, 0:00 to 11 March, 0:00.
  const start = date.startOf('day');
  const end = start.add(7, 'days');
  // Blood sugar shows the sleep strip even without any spells, while ketones need at least four of
  // them: three spells leave out both the name and the bars. A spell that lacks its start or end
  // gets no bar. The key joins id and start time, so spells that share an id but start at
  // different times stay distinct.
  return (
    <>
      <Title
        icon="icons/icon_glucose.png"
        iconColor="#ffd25c"
        title={sugar ? 'Blood Sugar' : 'Blood Ketones'}
        subtitle={title.toUpperCase()}
      />
      <DaysAndHeart />
      {(sugar || spells.length > 3) && (
        <>
          <StripName icon="icons/icon_sleep.png" color="#6fc8ff" top={0.262 * CARD_SIZE}>
            SLEEP
          </StripName>
          {spells.map(
            ({ id, startTime, endTime }) =>
              startTime &&
              endTime && (
                <AxisBar
                  key={`${id}${startTime}`}
                  start={TextUtils.getTimePositionBetween(startTime, start, end)}
                  end={TextUtils.getTimePositionBetween(endTime, start, end)}
                  style={styles.night}
                >
                  <Picture name="gradients/gradient_bottom.png" tint={textColors.sleep} style={fill} />
                </AxisBar>
              ),
          )}
        </>
      )}
    </>
  );
}

/**
 * From top to bottom, the bars of sleep start at 0.298 of the card's size, the blood chart covers
 * 0.35 to 0.78 and the heart chart begins at 0.77, so the two charts overlap by a hundredth.
 * `overflow: 'hidden'` on a night cuts its gradient to the rounded corners. The list of web pages
 * reads these styles when it is called, by which time the sheet exists.
 */
const styles = lazySheet({
  weekdays: { flexDirection: 'row' },
  weekday: { flex: 1, borderRightWidth: 1 },
  weekend: { flex: 2 },
  computer: absoluteFromTop(PRODUCTIVITY_CHART_BOUNDS.top, PRODUCTIVITY_CHART_BOUNDS.height),
  computerDays: absoluteFromTop(PRODUCTIVITY_CHART_BOUNDS.top - pt(14), PRODUCTIVITY_CHART_BOUNDS.height + pt(14)),
  bloodDays: absoluteFromTop(0.21 * CARD_SIZE, 0.79 * CARD_SIZE),
  blood: absoluteFromTop(0.35 * CARD_SIZE, 0.43 * CARD_SIZE),
  heart: absoluteFromTop(0.77 * CARD_SIZE, 0.24 * CARD_SIZE),
  stripName: { position: 'absolute', left: pt(6), ...row, gap: pt(4) },
  night: {
    top: 0.298 * CARD_SIZE,
    height: pt(14),
    borderRadius: pt(3),
    overflow: 'hidden',
    backgroundColor: '#0b5c9e',
  },
});
