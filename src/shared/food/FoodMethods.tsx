/*
 * Shows a row of three ways to add food, as touchable columns beside a heading. Camera and Today
 * navigate at once, while Batch first checks the viewer for the places tag and, without it,
 * explains in an alert why places are needed. The component keeps no state; the screens are opened
 * through the navigate function it is given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, iconStyle, ifSmall, medium, square, system, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props {
  navigate: Navigation['navigate'];
  /**
   * Used only by the check before a batch upload; the other two ways work without a viewer.
   */
  viewer?: User | null;
  /** Whether the screen that "Today" opens uses the light theme. */
  light?: boolean;
}

/** The ways to add food, side by side. */
export function FoodMethods({ navigate, viewer, light }: Props) {
  // Set at render: a press after midnight still opens the day that the button shows.
  const date = now().startOf('day');
  // Unlike the date above, the end is worked out at the press, so after midnight a batch gets the
  // end of the new day.
  const openBatch = () => {
    if (UserHelpers.hasPlacesTag(viewer)) navigate('FoodBatch', { end: now().endOf('day') });
    else
      alert(
        'Batch upload requires having Places on',
        'Your places are used to batch the photos and easily find food you ate grouped in each location, like home or restaurants.',
      );
  };
  // The non-breaking spaces tie the last two words of a subtitle together. 'Take a food photo now'
  // can break before 'photo', but 'now' doesn't end up alone on a line.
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

/**
 * A method gives either a picture or a number. If both were set, the picture would win, and the
 * number would not be drawn.
 */
interface MethodProps {
  title: string;
  subtitle: string;
  picture?: PictureName;
  /** Shown instead of a picture. */
  number?: number;
  onPress: () => void;
}

function Method({ title, subtitle, picture, number, onPress }: MethodProps) {
  // The methods get equal shares of the width that the heading leaves, since each has flex 1 and
  // the heading has a fixed width.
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

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    marginHorizontal: 8,
    marginVertical: 8,
    padding: ifSmall(10, 14),
    gap: 8,
    borderRadius: 16,
    backgroundColor: '#1249c4',
  },
  heading: { width: ifSmall(66, 82), justifyContent: 'center' },
  title: textStyle(bold, ifSmall(12, 15)),
  subtitle: textStyle(medium, ifSmall(11, 13), 'rgba(255,255,255,0.8)'),
  arrow: { ...iconStyle(18), marginTop: 6, marginLeft: -4 },
  method: { flex: 1, alignItems: 'center' },
  pressed: { opacity: 0.7 },
  thumb: {
    ...square(ifSmall(46, 54)),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  picture: { width: '100%', height: '100%' },
  number: textStyle(bold, 26),
  methodTitle: { ...textStyle(bold, 14), marginTop: 6 },
  methodSubtitle: {
    ...textStyle(system, 10, 'rgba(255,255,255,0.8)', 13),
    textAlign: 'center',
  },
});
