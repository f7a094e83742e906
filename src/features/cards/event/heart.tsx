/*
 * Draws the heart rate card and the heart rate zones card, and describes the web pages with the
 * charts for these two and for one photo layout. The charts and the native texts are separate
 * layers, so the styles at the end reserve a band of the card for each. Zones and its page both
 * depend on hasZones, which keeps the chart from appearing without its rows. The rows combine two
 * sources: the time by the zone's key, and the limits by its index in the edges.
 */
import { View } from 'react-native';
import { textColorOn } from '@/core/text/colors';
import { TextUtils } from '@/core/text/TextUtils';
import { inkBlue, lazySheet } from '@/shared/styling';
import { getWebViewUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPages } from '../layoutGroup';
import { Icon, Stat } from '../parts/blocks';
import { BoldText, CardText } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { formatCount } from '../texts/figures';
import { workoutWords } from '../texts/workoutTitles';
import { distanceSports } from '../workouts/kinds';

const RED = '#e81f47';

/**
 * Six edges are the minimum because the hardest zone starts at index 5. It may lack an upper edge,
 * and its label then ends in a plus sign.
 */
const hasZones = ({ zones }: Card) => (zones?.edges?.length ?? 0) > 5;

/**
 * The first two pages are listed for every card. The zones entry is false if there are too few
 * edges, and its chart is taller if time was spent in recovery.
 */
export const heartWebPages = (card: Card): EmbeddedWebPages => [
  { on: 'sport_photo4', url: getWebViewUrl(card, 'sport_photo4'), frame: styles.overPhoto },
  { on: 'sport_cardio', url: getWebViewUrl(card, 'sport_cardio'), frame: styles.cardioChart, light: true },
  hasZones(card) && {
    on: 'sport_zones',
    url: getWebViewUrl(card, 'sport_zones'),
    frame: [styles.zonesChart, Boolean(card.zones?.recovery?.seconds) && styles.zonesChartTaller],
    light: true,
  },
];

/**
 * An empty subtitle has to become null: with `&&`, the empty string itself would be a child of the
 * View, and React Native accepts text only inside Text.
 */
function Heading({ stressed, rest, subtitle }: { stressed: string; rest: string; subtitle?: string }) {
  return (
    <View style={styles.heading}>
      <Icon name="icons/icon_heart.png" size={26} color={RED} />
      <View style={styles.grow}>
        <CardText kind="label" size={15} quiet={false}>
          <BoldText color={RED}>{stressed}</BoldText> {rest}
        </CardText>
        {subtitle ? (
          <CardText kind="note" size={12} lines={1}>
            {subtitle}
          </CardText>
        ) : null}
      </View>
    </View>
  );
}

/** Returns the first of these that is known: the workout's distance, its place or its name. */
function kindOf(card: Card): readonly [label: string, value?: string] {
  const { item: { meters, workoutType } = {}, sportType, viewer } = card;
  // A distance of 0 counts as unknown and falls through to the place.
  if (meters) return ['DISTANCE', TextUtils.formattedDistance(meters, true, viewer, 1)];
  const { venue } = workoutWords(card);
  // The category serves as the label, so a venue without one is passed over even if it has a name.
  if (venue?.categoryName) return [venue.categoryName.toUpperCase(), venue.name];
  // Only gym workouts are named here. Other sports without a distance or a usable venue keep the
  // label and have no value.
  return ['WORKOUT', sportType === 'gym' ? TextUtils.getWorkoutName(workoutType) : undefined];
}

export function Cardio(card: Card) {
  const { item, sportType, calories, viewer } = card;
  if (!item) return null;
  const [kind, what] = kindOf(card);
  // Unlike the food layouts, this card shows the maximum whatever its height and however few
  // samples there are. Without one, the value below is undefined.
  const peak = item.heartrates?.maxHeartrate?.bpm;
  return (
    <>
      <Heading stressed="HEARTBEATS" rest="PER MINUTE" />
      <View style={styles.facts}>
        <Stat label={kind} value={what} size={20} style={styles.shrink} />
        <Stat label="TIME" value={workoutWords(card).time} size={20} />
        {sportType && sportType !== 'gym' && (
          <Stat
            label={sportType === 'run' ? 'PACE' : 'SPEED'}
            value={distanceSports[sportType].tempo(item.meters, item.duration, viewer)}
            size={20}
          />
        )}
      </View>
      <View style={styles.effort}>
        <Stat label="CALORIES BURNED" value={formatCount(calories)} unit=" cal" size={27} color={RED} />
        <Stat label="MAX HEART RATE" value={peak ? `${peak}` : undefined} unit=" bpm" size={27} color={RED} />
      </View>
    </>
  );
}

/** From hardest to easiest. A zone's limits are the edges with the indexes `edge` and `edge + 1`. */
const ZONES = [
  { key: 'vo2max', name: 'VO₂ Max', edge: 5, color: '#f73038' },
  { key: 'anaerobic', name: 'Anaerobic', edge: 4, color: '#f75f30' },
  { key: 'stamina', name: 'Stamina', edge: 3, color: '#fe9336' },
  { key: 'endurance', name: 'Endurance', edge: 2, color: '#ffd11f' },
  { key: 'warmup', name: 'Warmup', edge: 1, color: '#9be722' },
  { key: 'recovery', name: 'Recovery', edge: 0, color: '#38d86d' },
] as const;

export function Zones(card: Card) {
  const { zones = {} } = card;
  // The fallback to an empty object covers cards without zones until this check, which they fail
  // because they have no edges.
  if (!card.item || !hasZones(card)) return null;
  const { shortTitle, time } = workoutWords(card);
  return (
    <>
      <Heading stressed="HEART RATE" rest="ZONES" subtitle={`${shortTitle} · ${time}`} />
      <View style={styles.zones}>
        {ZONES.map(({ key, name, edge, color }) => {
          // A zone without data counts as 0 seconds and 0 percent, so its row stays in the list
          // with an empty bar. The percentage is written only above 1: a share of 1.4 reads 1%,
          // while 0.8 has a thin bar and no figure.
          const { seconds = 0, percent = 0 } = zones[key] ?? {};
          // With the edges 100, 120, 140, 150, 160 and 180, Endurance has edge 2 and reads
          // 141-150. Adding 1 to the lower limit keeps neighbouring zones from sharing a rate.
          // Recovery has nothing below it, so it reads 100-120, and VO₂ Max finds no upper edge
          // and reads 181+.
          const [low = 0, high] = zones.edges?.slice(edge) ?? [];
          // An empty text stands for no time: the row then says None, in a paler colour for the
          // three easiest zones, whose edge is below 3.
          const spent = (key === 'anaerobic' ? percent : seconds) ? TextUtils.durationFormat(seconds) : '';
          return (
            <View key={key} style={styles.zone}>
              <View style={[styles.zoneName, { backgroundColor: color }]}>
                <CardText kind="strong" size={12} color={textColorOn(color)}>
                  {name}
                </CardText>
                <CardText
                  size={10}
                  color={textColorOn(color)}
                >{`${edge ? low + 1 : low}${high ? `-${high}` : '+'}`}</CardText>
              </View>
              <View style={styles.share}>
                <View style={[styles.shareBar, { width: `${percent}%`, backgroundColor: color }]} />
                <CardText kind="strong" size={14} color={!spent && edge < 3 ? inkBlue(0.4) : undefined}>
                  {spent || 'None'}
                </CardText>
                <CardText size={13} quiet>
                  {percent > 1 && `${Math.round(percent)}%`}
                </CardText>
              </View>
            </View>
          );
        })}
      </View>
    </>
  );
}

/**
 * Shared by both rows of figures on the heart rate card, so that they are spread out in the same
 * way.
 */
const figures = { flexDirection: 'row', justifyContent: 'space-between', gap: pt(14) } as const;

/**
 * The bands are shares of the card: the chart over the photo starts at 0.65 and takes 0.35, which
 * brings it to the bottom edge, and the cardio chart ends at 0.18 + 0.46 = 0.64. In a zone's row,
 * the bar is positioned absolutely so that it takes no space from the texts drawn over it, and the
 * hidden overflow cuts the colours off at the rounded corners.
 */
const styles = lazySheet({
  heading: { ...absoluteFromTop(pt(16), pt(46), MARGIN, pt(72)), ...row, gap: pt(9) },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
  overPhoto: absoluteFromTop(0.65 * CARD_SIZE, 0.35 * CARD_SIZE),

  cardioChart: absoluteFromTop(0.18 * CARD_SIZE, 0.46 * CARD_SIZE),
  facts: { ...absoluteFromBottom(pt(88)), ...figures },
  effort: {
    ...absoluteFromBottom(pt(16)),
    ...figures,
    paddingTop: pt(12),
    borderTopWidth: 1,
    borderTopColor: inkBlue(0.12),
  },

  zonesChart: absoluteFromTop(0.17 * CARD_SIZE, 0.21 * CARD_SIZE),
  zonesChartTaller: { height: 0.25 * CARD_SIZE },
  zones: { ...absoluteFromBottom(pt(16)), gap: pt(4) },
  zone: {
    flexDirection: 'row',
    height: pt(31),
    borderRadius: pt(7),
    overflow: 'hidden',
    backgroundColor: inkBlue(0.05),
  },
  zoneName: { ...row, justifyContent: 'space-between', width: 0.36 * CARD_SIZE, paddingHorizontal: pt(9) },
  share: { ...row, flex: 1, justifyContent: 'space-between', paddingHorizontal: pt(10) },
  shareBar: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.3 },
});
