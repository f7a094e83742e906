import { memo } from 'react';
import { View } from 'react-native';
import type { Song } from '@/core/music/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';

interface Props {
  songs?: readonly Song[];
  date: DateTime;
}

const FEWEST = 4;
const MOST = 50;

/** Shows a dot for each time at which a song was played. */
export const MusicTimeline = memo(function MusicTimeline({ songs = [], date }: Props) {
  if (songs.length < FEWEST) return null;
  const renderSongDot = ({ id, startTime }: Song, index: number) => {
    const left = TextUtils.getTimePercentOfDay(startTime, date);
    // The same song may have been played twice, so its id alone isn't a unique key.
    return <View key={`${id}-${index}`} style={[styles.dot, { left: `${left}%` }]} />;
  };
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.strip}>
      <View style={styles.line} />
      {songs.slice(0, MOST).map(renderSongDot)}
    </View>
  );
});

const styles = lazySheet({
  strip: { height: 16, justifyContent: 'center' },
  line: { height: 1.25, backgroundColor: 'rgba(165,45,205,0.16)' },
  dot: {
    position: 'absolute',
    width: 4,
    height: 4,
    marginLeft: -1,
    borderRadius: 2,
    backgroundColor: 'rgba(165,45,205,0.55)',
  },
});
