/*
 * Turns a day's totals into overlapping cards that lean back in perspective. Figures that are
 * present become headlines with a colour grade, and each headline becomes one tilted card,
 * followed by a front card with the names of places. The grade travels as a plain word that ends
 * up in a picture's file name. Negative margins make the overlap, so the order of the headlines is
 * also the order of drawing.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { Rotation3DContainer } from '@/platform/Rotation3DContainer';
import { Picture } from '@/shared/picture';
import { dropShadow, fill, lazySheet } from '@/shared/styling';
import type { CardData } from '../CardProps';
import { Icon } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, pickByReachedThreshold, pt, row } from '../parts/measures';
import { placeNameOf } from '../texts/figures';

/**
 * Each word is part of a file name, `cards/card_${color}.png`, so a new grade needs a picture too.
 * "dark" is for a figure that isn't judged, which is the heart rate.
 */
type Grade = 'green' | 'yellow' | 'orange' | 'red' | 'dark';
type Props = Pick<CardData, 'computer' | 'sleep' | 'heart' | 'steps' | 'places'>;

/**
 * The limits go from high to low, and a value that reaches none of them is red. For example, 21600
 * seconds of sleep are 6 hours, which miss 7 but reach 5.5: yellow.
 */
const grade = (value: number, green: number, yellow: number, orange: number): Grade =>
  pickByReachedThreshold<Grade>(value, [
    [green, 'green'],
    [yellow, 'yellow'],
    [orange, 'orange'],
  ]) ?? 'red';

/**
 * Low ratios are settled first, so a long total can't improve them. From 0.5 on, the total
 * matters: at a ratio of 0.6, a total of 700 is green and one of 500 is yellow.
 */
function onlineGrade(total: number, ratio: number): Grade {
  if (ratio < 0.2) return 'red';
  if (ratio < 0.5) return 'orange';
  return ratio > 0.8 || total > 600 ? 'green' : 'yellow';
}

interface Headline {
  icon: PictureName;
  value: string;
  units: string;
  color: Grade;
}

/**
 * Leaves out figures that are missing or 0, so the stack has between zero and four headlines.
 * `units` also serves as the React key of the card and must stay unique.
 */
export function headlinesOf({ sleep, computer, heart, steps }: Props): Headline[] {
  const { durationFormat, numberFormat } = TextUtils;
  const headlines: Headline[] = [];
  const add = (icon: PictureName, value: string, units: string, color: Grade) =>
    headlines.push({ icon, value, units, color });
  const [low, high] = [heart?.min?.bpm, heart?.max?.bpm];
  if (sleep?.duration)
    add('icons/icon_sleep.png', durationFormat(sleep.duration), 'SLEEPING', grade(sleep.duration / 3600, 7, 5.5, 4));
  if (computer?.total)
    add(
      'icons/icon_brain.png',
      durationFormat(computer.total),
      'ONLINE',
      onlineGrade(computer.total, Number(computer.ratio)),
    );
  // Without a minimum there is no heart headline, even if a maximum exists. 52 and 148 give
  // "52-148", while equal values give a single number.
  if (low) add('icons/icon_heart.png', high && high !== low ? `${low}-${high}` : `${low}`, 'BPM', 'dark');
  if (steps?.count)
    add('icons/icon_steps.png', numberFormat(steps.count), 'STEPS', grade(steps.count, 8000, 6000, 3000));
  return headlines;
}

/** The day's headline figures as a tilted stack, with its places on the card in front. */
export function StackedDayCards(day: Props) {
  // Names of one character or none are dropped. If no name is left, the front card shows its
  // fallback text.
  const names = (day.places ?? []).map(placeNameOf).filter((name) => name.length > 1);
  return (
    <View style={styles.stack}>
      {headlinesOf(day).map(({ icon, value, units, color }) => (
        <Tilted key={units} picture={`cards/card_${color}.png`} icon={icon}>
          <CardText kind="title" size={27} style={styles.value}>
            {value}
          </CardText>
          <CardText kind="label">{units}</CardText>
        </Tilted>
      ))}
      <Tilted picture="cards/card_dark_bottom.png" icon="icons/icon_location.png" front>
        <CardText size={13} lines={3} style={styles.value}>
          {names.join(' · ') || 'No locations saved'}
        </CardText>
      </Tilted>
    </View>
  );
}

function Tilted(props: { picture: PictureName; icon: PictureName; front?: boolean; children: ReactNode }) {
  return (
    <Rotation3DContainer style={[styles.place, props.front && styles.front]}>
      <View style={[styles.card, props.front && styles.frontCard]}>
        <Picture name={props.picture} fit="stretch" style={styles.ground} />
        <View style={styles.content}>
          <Icon name={props.icon} size={26} color="rgba(255,255,255,0.65)" />
          {props.children}
        </View>
      </View>
    </Rotation3DContainer>
  );
}

const { bigPhone, ipx } = getSizes();

/**
 * A covered card is 80 high and the next one moves up by 26, which leaves a strip of 54 in view.
 * `content` has that same height, so the text stays clear of the overlap. The front card has no
 * card over it: it drops the negative margin and centres its content in the full height. Change
 * these three numbers together.
 */
const styles = lazySheet({
  stack: { ...absoluteFromTop(pt(76), undefined, pt(34)), bottom: pt(12), justifyContent: 'center' },
  place: { height: pt(80), marginBottom: pt(-26) },
  card: {
    flex: 1,
    borderRadius: pt(12),
    transform: [{ perspective: bigPhone || ipx ? 550 : 420 }, { rotateX: isIos ? '-21deg' : '-12deg' }],
    ...dropShadow(0.45, -3, 12),
  },
  front: { marginBottom: 0 },
  frontCard: { justifyContent: 'center' },
  ground: { ...fill, borderRadius: pt(12) },
  content: { ...row, height: pt(54), gap: pt(14), paddingHorizontal: pt(18) },
  value: { flex: 1 },
});
