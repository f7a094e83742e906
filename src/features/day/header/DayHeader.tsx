import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { FittedText } from '@/platform/FittedText';
import { useNotchHeight } from '@/shared/hooks/useNotchHeight';
import { FallbackImage, SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { ifSmall, lazySheet, textShadow } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import type { Guest } from '../data';
import { skyColor } from '../styles';

/** From this many days on, the header says "2 months ago" instead of "60 days ago", and the date includes the year. */
const LONG_AGO = 60;

/** Returns how long ago the day was, or undefined for future days. */
function dayBadge(daysAgo: number, date: DateTime): string | undefined {
  if (daysAgo === 0) return 'TODAY';
  if (daysAgo === 1) return 'YESTERDAY';
  if (daysAgo >= LONG_AGO) return TextUtils.measureTimestamp(date).toUpperCase();
  return daysAgo > 1 ? `${Math.round(daysAgo)} DAYS AGO` : undefined;
}

interface Props {
  date: DateTime;
  daysAgo: number;
  light?: boolean;
  /** The day's owner. */
  viewer: User | null;
  /** Set if the day belongs to another user than the signed-in one. The header then also shows the owner's name. */
  guest?: Guest;
  /** Shows a map of the day behind the header. */
  showMap?: boolean;
  handleBackPress: () => void;
}

/** The screen's header, with the day's owner and its date. */
export const DayHeader = memo(function DayHeader(props: Props) {
  const { date, daysAgo, light, viewer, guest, showMap, handleBackPress } = props;
  const notch = useNotchHeight();
  const lines = [guest && viewer?.name, dayBadge(daysAgo, date)].filter(Boolean);
  return (
    <View style={[styles.header, { paddingTop: styles.header.paddingTop + notch }]}>
      <Picture name="gradients/gradient_radial_top.png" tint="#1c4466" style={styles.ground} />
      {showMap && <HeaderMap username={viewer?.username} date={date} />}
      {showMap && <Picture name="gradients/gradient_corner_top_left.png" tint="#0a1521" style={styles.ground} />}
      {showMap && <View style={styles.veil} />}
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

const { bigPhone } = getSizes();
const AVATAR = bigPhone ? 60 : 50;
/** How much higher the header's lower edge is on the left than on the right. */
const SLANT = ifSmall(18, 24);

const LOOK = {
  base: 'dark',
  copy: 'bottom',
  padding: 4,
  breakdown: 'off',
  label: 'none',
  travel: 'all',
  opacity: 0.8,
  cluster: 'smart',
};

/** A web page with a map of the day. */
function HeaderMap({ username, date }: { username?: string; date: DateTime }) {
  const page = path`${username}/map_webview/${date.format('YYYY')}/${date.format('MM')}/${date.format('DD')}/1/`;
  if (!page) return null;
  return (
    <View pointerEvents="none" style={styles.map}>
      <AuthWebView url={ApiClient.quorvelUri(page, LOOK)} />
    </View>
  );
}

const styles = lazySheet({
  header: { paddingTop: 24, paddingBottom: SLANT + 8, backgroundColor: '#0a1521', overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  slant: { position: 'absolute', left: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 58 },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    borderWidth: 2,
    borderColor: 'rgba(205,225,255,0.22)',
  },
  texts: { flex: 1, marginLeft: 12, alignItems: 'flex-start' },
  badge: {
    maxWidth: '100%',
    marginBottom: 4,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 9,
    backgroundColor: 'rgba(12,26,40,0.78)',
  },
  badgeText: { fontFamily: fonts.medium, fontSize: 10, lineHeight: 14, letterSpacing: 1, color: '#91c9e6' },
  title: {
    maxWidth: '100%',
    fontFamily: fonts.regular,
    fontSize: ifSmall(20, 24),
    color: '#ffffff',
    ...textShadow(0.9),
  },
  weekday: { fontFamily: fonts.bold },
  close: { position: 'absolute', right: 0, width: 50, height: 52, alignItems: 'center', justifyContent: 'center' },
  cross: { fontFamily: fonts.regular, fontSize: 34, lineHeight: 38, color: 'rgba(255,255,255,0.85)' },
  /** Darkens the map, because the day's routes are bright and may be anywhere behind the title. */
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(10,21,33,0.45)' },
  map: { ...StyleSheet.absoluteFill, opacity: 0.8 },
});
