/*
 * Offers three ways to add food in one row: the camera, the page of the current day and a batch
 * upload of older photos. Each is a Method tile that only calls its handler, and the handlers
 * navigate. The batch upload alone has a condition, and shows an explanation instead of navigating
 * if the viewer does not meet it.
 */
import { Text, View } from 'react-native';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { methodStyles as styles } from './methodStyles';

interface Props {
  navigate: Navigation['navigate'];
  /**
   * Needed only to decide whether the batch upload may open.
   */
  viewer?: User | null;
  /** For the day that opens. */
  light?: boolean;
}

/** The ways to add food, side by side. */
export function FoodMethods({ navigate, viewer, light }: Props) {
  // The day that the box shows is the day that opens, past midnight as well.
  const date = now().startOf('day');
  // The end of the batch is read at the press, unlike the date above. If the box was rendered on
  // the 7th and is pressed at 01:00 on the 8th, Today opens the 7th, but the batch reaches to
  // 23:59 on the 8th.
  const openBatch = () => {
    if (UserHelpers.hasPlacesTag(viewer)) navigate('FoodBatch', { end: now().endOf('day') });
    else
      alert(
        'Batch upload requires having Places on',
        'Your places are used to batch the photos and easily find food you ate grouped in each location, like home or restaurants.',
      );
  };
  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Text allowFontScaling={false} style={styles.title}>
          MANY WAYS
        </Text>
        <Text style={styles.subtitle}>To add food</Text>
        <Picture name="arrows/arrow_white.png" style={styles.arrow} />
      </View>
      <Method
        title="Camera"
        subtitle={'Take a food photo\u00a0now'}
        picture="meals/method_camera.png"
        onPress={() => navigate('Camera')}
      />
      <Method
        title="Today"
        subtitle={'Upload food earlier\u00a0today'}
        number={date.date()}
        onPress={() => navigate('Day', { date, title: 'day', from: 'food', light, tab: 'food' })}
      />
      <Method title="Batch" subtitle="Upload older photos" picture="meals/method_batch.png" onPress={openBatch} />
    </View>
  );
}

interface MethodProps {
  /**
   * Serves as the visible name and as the label of the touchable, by which the tests find the
   * tile.
   */
  title: string;
  subtitle: string;
  /**
   * Wins over the number if both are given.
   */
  picture?: PictureName;
  /** In place of a picture. */
  number?: number;
  onPress: () => void;
}

function Method({ title, subtitle, picture, number, onPress }: MethodProps) {
  return (
    <Touchable label={title} onPress={onPress} style={styles.method} pressedStyle={styles.pressed}>
      <View style={styles.thumb}>
        {picture ? <Picture name={picture} style={styles.picture} /> : <Text style={styles.number}>{number}</Text>}
      </View>
      <Text style={styles.methodTitle}>{title}</Text>
      <Text style={styles.methodSubtitle}>{subtitle}</Text>
    </Touchable>
  );
}
