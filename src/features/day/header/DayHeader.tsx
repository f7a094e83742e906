import { memo } from 'react';
import { Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { FittedText } from '@/platform/FittedText';
import { FallbackImage, SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { useNotch } from '@/shared/useNotch';
import type { Guest } from '../data';
import { skyColor } from '../styles';
import { dayBadge, LONG_AGO } from './badge';
import { HeaderMap } from './HeaderMap';
import { SLANT, headerStyles as styles } from './styles';

interface Props {
  date: DateTime;
  daysAgo: number;
  light?: boolean;
  /** Whose day it is. */
  viewer: User | null;
  /** Set when that is somebody else. */
  guest?: Guest;
  /** Where the day went shows behind the header. */
  showMap?: boolean;
  handleBackPress: () => void;
}

/** Whose day this is, and which. */
export const DayHeader = memo(function DayHeader(props: Props) {
  const { date, daysAgo, light, viewer, guest, showMap, handleBackPress } = props;
  const notch = useNotch();
  const lines = [guest && viewer?.name, dayBadge(daysAgo, date)].filter(Boolean);
  return (
    <View style={[styles.header, { paddingTop: styles.header.paddingTop + notch }]}>
      <Picture name="gradients/gradient_radial_top.png" tint="#1c4466" style={styles.ground} />
      {showMap && <HeaderMap username={viewer?.username} date={date} />}
      {showMap && <Picture name="gradients/gradient_corner_top_left.png" tint="#0a1521" style={styles.ground} />}
      <SlantView color={skyColor(light)} height={SLANT} style={styles.slant} />
      <View style={styles.row}>
        <FallbackImage
          source={{ uri: viewer?.photoUrl }}
          style={styles.avatar}
          accessibilityLabel={viewer?.name ?? viewer?.username}
        />
        <View style={styles.texts}>
          {lines.length > 0 && (
            <View style={styles.badge}>
              {lines.map((line) => (
                <Text key={line} numberOfLines={1} style={styles.badgeText}>
                  {line}
                </Text>
              ))}
            </View>
          )}
          <FittedText role="heading" style={styles.title}>
            <Text style={styles.weekday}>{date.format('dddd')}</Text>
            <Text>{`\u00a0${date.format(daysAgo >= LONG_AGO ? 'MMM D, YYYY' : 'MMM D')}`}</Text>
          </FittedText>
        </View>
      </View>
      <Touchable label="Close" onPress={handleBackPress} style={[styles.close, { top: notch + 8 }]}>
        <Text allowFontScaling={false} style={styles.cross}>
          ×
        </Text>
      </Touchable>
    </View>
  );
});
