/*
 * Draws the card for a night's sleep: a bedroom picture, the length of the night, bedtime and
 * waking time, and a score. For a predicted night that the user can still save, it also offers
 * buttons to save or adjust it. `awaitsSaving` decides this for the background and the foreground
 * alike, so the extra darkening and the buttons appear together.
 */
import { View } from 'react-native';
import type { Night, NightScore } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { fill, lazySheet, square } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { GradientOverlay, Scene } from '../parts/backgrounds';
import { CardButton, Stat, Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { inCapitals, NBSP } from '../texts/figures';

/** Whether the card offers to save the night. A predicted night counts only once the user has saved it. */
const awaitsSaving = ({ sleep, sharing, guest }: Card): boolean => sleep?.service === 'predicted' && !sharing && !guest;

export const BedroomBackground = (card: Card) => (
  <>
    <Scene name="backgrounds/bed.jpg" />
    <GradientOverlay at="top" opacity={0.7} />
    <GradientOverlay at="bottom" opacity={0.6} />
    {/* The buttons for saving the night push the sleep score up, to a part of the picture on which it would be hard to
        read. The picture is therefore darkened. */}
    {awaitsSaving(card) && <View style={styles.lightsOut} />}
  </>
);

/**
 * Health data names the app or device that recorded it, if known, and otherwise falls through to
 * the name of the service. Nights with the service `user` get a fixed name.
 */
function sourceOf({ service, source }: Night): string {
  if (service === 'healthkit' && source) return source.toUpperCase();
  return service === 'user' ? 'DADEZ OV' : TextUtils.serviceName(service).toUpperCase();
}

export function Sleep(card: Card) {
  const { sleep, title, date, onSleepSave } = card;
  if (!sleep) return null;
  // A night record without a duration still gets a heading, whereas a card without any record
  // draws nothing.
  if (!sleep.duration) return <Title icon="icons/icon_sleep.png" title="" subtitle="NOT TRACKED YET!" />;
  // A night is filed under the day on which it ends, so the weekday is that of the day before: a
  // card for Wednesday says "ON TUESDAY NIGHT".
  const night = title === 'today' ? 'LAST NIGHT' : `ON ${inCapitals(date.subtract(1, 'day'), 'dddd')} NIGHT`;
  const source = sourceOf(sleep);
  // The non-breaking space keeps "NIGHT" and "WITH" on one line. The lower block is anchored to
  // the bottom edge, which is why the score moves up when the buttons are added beneath it.
  // Without an `onSleepSave` handler, pressing the save button does nothing.
  return (
    <>
      <Title
        icon="icons/icon_sleep.png"
        title={`Slept ${TextUtils.durationFormat(sleep.duration)}`}
        size={29}
        subtitle={source ? `${night}${NBSP}WITH ${source}` : night}
      />
      <View style={styles.times}>
        <Stat label="BEDTIME" value={TextUtils.displayTime(sleep.startTime)} size={26} />
        <Stat label="WOKE UP" value={TextUtils.displayTime(sleep.endTime)} size={26} />
      </View>
      <View style={styles.lower}>
        <Score {...sleep.score} />
        {awaitsSaving(card) && <SleepActions sleep={sleep} onSave={() => onSleepSave?.()} />}
      </View>
    </>
  );
}

/**
 * A night without a score spreads no props, so `total` is undefined and nothing is drawn; a total
 * of 0 is treated alike. The total also serves as the hue of the hexagon: 0 would be red, 60 is
 * yellow and 100 is close to green. The hue uses the exact value, the text a rounded one, such as
 * 85 for 84.6.
 */
function Score({ total, label }: NightScore) {
  if (!total) return null;
  return (
    <View style={styles.score}>
      <View style={styles.hexagon}>
        <Picture name="insights/hex.png" tint={`hsla(${total}, 90%, 40%, 0.9)`} fit="contain" style={fill} />
        <CardText kind="label" size={8} quiet={false}>
          SLEEP
        </CardText>
        <CardText kind="title" size={36} lines="fit">
          {Math.round(total)}
        </CardText>
        <CardText kind="label" size={8} quiet={false}>
          SCORE
        </CardText>
      </View>
      <CardText size={16} lines={4} style={styles.grow}>
        {label}
      </CardText>
    </View>
  );
}

function SleepActions({ sleep, onSave }: { sleep: Night; onSave: () => void }) {
  // The hook is called in this component and not in `Sleep`, which returns early for some nights.
  // React needs the same hooks to run in the same order on every render.
  const { navigate } = useNavigation();
  return (
    <View style={styles.actions}>
      <CardText kind="strong" centered>
        Sleep detected by Dadez OV
      </CardText>
      <View style={styles.buttons}>
        <CardButton title="Save this sleep" color="#42b330" onPress={onSave} style={styles.grow} />
        <CardButton title="Adjust times" onPress={() => navigate('EditSleep', { sleep })} style={styles.grow} />
      </View>
      <CardText kind="note" size={10.5} centered>
        To make sure your history is 100% accurate, sleep from Dadez OV needs to be saved to add to your history!
      </CardText>
    </View>
  );
}

const styles = lazySheet({
  times: { ...absoluteFromTop(0.245 * CARD_SIZE, undefined, MARGIN), flexDirection: 'row', gap: pt(22) },
  lightsOut: { ...fill, backgroundColor: 'rgba(6,11,32,0.8)' },
  lower: { ...absoluteFromBottom(pt(16), pt(16)), gap: pt(8) },
  score: { ...row, gap: pt(12) },
  hexagon: { ...square(0.25 * CARD_SIZE), alignItems: 'center', justifyContent: 'center' },
  grow: { flex: 1 },
  actions: { gap: pt(7), padding: pt(10), borderRadius: pt(14), backgroundColor: 'rgba(4,17,28,0.7)' },
  buttons: { ...row, gap: pt(8) },
});
