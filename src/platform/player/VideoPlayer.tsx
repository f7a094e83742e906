import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RemoteImage } from '../RemoteImage';
import type { VideoPlayerProps } from './types';

/** Fills its box, and has the system's own controls. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { uri, label, autoPlay = true, fit = 'contain', loop = false, poster, background = false, style } = props;
  const [begun, setBegun] = useState(false);
  const player = useVideoPlayer(uri, (fresh) => {
    fresh.loop = loop;
    fresh.staysActiveInBackground = background;
    fresh.timeUpdateEventInterval = 0.25;
    if (autoPlay) fresh.play();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    props.onProgress?.({ position: currentTime, duration: player.duration }),
  );
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => status === 'error' && props.onError?.());
  return (
    <View style={style} accessibilityLabel={label}>
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls
        onFirstFrameRender={() => setBegun(true)}
        style={StyleSheet.absoluteFill}
      />
      {poster && !begun ? (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <RemoteImage source={{ uri: poster }} style={StyleSheet.absoluteFill} />
        </View>
      ) : null}
    </View>
  );
}
