import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Song } from '@/core/music/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { percentToPoints } from '../axis';
import { BoxColumn, BoxRow, StatBox } from '../boxes';

interface Props {
  songs?: readonly Song[];
  /** Only the first song of each artist. `albumArt` has only the first song of each album cover. */
  artists?: readonly Song[];
  albumArt?: readonly Song[];
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  multiplier?: number;
}

/**
 * In points. If the row is narrower than this, the album covers are below the box with the number of songs, not next to it.
 */
const NARROW = 230;

/** Keeps the first two words of a name on one line. */
const renderArtistName = ({ artist = '' }: Song): string => artist.replace(' ', '\u00a0');

function renderAlbumArt({ id, art, album, artist }: Song, light?: boolean) {
  const styles = sheet(light);
  return (
    <View key={`${id}-${art}`} style={styles.album}>
      {art ? (
        <>
          <RemoteImage source={{ uri: art }} resizeMode="contain" style={styles.cover} />
          <Text numberOfLines={1} style={styles.title}>
            {TextUtils.songNameFormat(album)}
          </Text>
          <Text numberOfLines={1} style={styles.artist}>
            {artist}
          </Text>
        </>
      ) : null}
    </View>
  );
}

/** The music of the day. */
export const MusicButton = memo(function MusicButton(props: Props) {
  const { songs = [], artists = [], albumArt = [], percent, light, multiplier = 1 } = props;
  const styles = sheet(light);
  if (songs.length < 2) return null;
  const covers = percent > 50 && albumArt.length > 1 ? albumArt.slice(0, percent > 90 ? 4 : 3) : [];
  const narrow = percentToPoints(percent) < NARROW;
  return (
    <BoxRow percent={percent < 98 ? percent : 100} stacked={narrow}>
      <BoxColumn>
        <StatBox
          kind="music"
          icon="icons/icon_music.png"
          title="MUSIC"
          value={`Listened to ${songs.length} songs`}
          lines={[`By ${artists.slice(0, 10).map(renderArtistName).join(', ')}`]}
          light={light}
          zoomed={multiplier > 1.2}
        />
      </BoxColumn>
      {covers.length > 0 && (
        <View style={[styles.covers, !narrow && styles.beside]}>
          {covers.map((song) => renderAlbumArt(song, light))}
        </View>
      )}
    </BoxRow>
  );
});

const sheet = defineSheet(({ colors }) => ({
  covers: { flexDirection: 'row', alignItems: 'center' },
  beside: { flexGrow: 1, flexBasis: '0%' },
  album: { flex: 1, alignItems: 'center', paddingHorizontal: 2 },
  cover: { width: '90%', height: 64, borderRadius: 4 },
  title: { fontFamily: fonts.medium, fontSize: 11, lineHeight: 16, textAlign: 'center', color: colors.text },
  artist: {
    fontFamily: fonts.regular,
    fontSize: ifSmall(8.5, 9),
    textAlign: 'center',
    color: colors.textSoft,
  },
}));
