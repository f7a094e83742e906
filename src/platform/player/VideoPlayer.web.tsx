import { View } from 'react-native';
import type { VideoPlayerProps } from './types';

export function VideoPlayer(props: VideoPlayerProps) {
  const { uri, label, autoPlay = true, fit = 'contain', loop, poster, style } = props;
  return (
    <View style={style}>
      <video
        src={uri}
        aria-label={label}
        {...{ autoPlay, loop, poster }}
        controls
        playsInline
        // Browsers don't know the duration of a video that was just recorded, and report a value that is not finite.
        onTimeUpdate={({ currentTarget: { currentTime, duration } }) =>
          props.onProgress?.({ position: currentTime, duration: Number.isFinite(duration) ? duration : 0 })
        }
        onEnded={() => props.onEnd?.()}
        onError={() => props.onError?.()}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, borderRadius: 'inherit' }}
      />
    </View>
  );
}
