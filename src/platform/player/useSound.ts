import { useEventListener } from 'expo';
import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent, useState } from 'react';
import type { Sound, SoundOptions } from './types';

/** An iPhone refuses during a phone call. The button then goes on saying "Play". */
function start(player: AudioPlayer) {
  try {
    player.play();
  } catch (refusal) {
    console.log('The sound was not started:', refusal);
  }
}

export function useSound({ uri, label, autoPlay, onEnd }: SoundOptions): Sound {
  const player = useAudioPlayer(uri, { updateInterval: 250 });
  const { currentTime, duration, playing, didJustFinish } = useAudioPlayerStatus(player);
  // Android tells of a failure once, and at the same moment of a state that has none: React would draw only that.
  const [failed, setFailed] = useState(false);
  useEventListener(player, 'playbackStatusUpdate', ({ error, isLoaded }) => {
    if (error || isLoaded) setFailed(!!error);
  });

  const begin = useEffectEvent((fresh: typeof player) => {
    setAudioModeAsync({ playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' }).catch(
      (refusal) => console.log('Background audio:', refusal),
    );
    // Android stops a sound in the background after some minutes unless the lock screen shows it.
    fresh.setActiveForLockScreen(true, { title: label });
    if (autoPlay) start(fresh);
  });
  useEffect(() => begin(player), [player]);

  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (didJustFinish) end();
  }, [didJustFinish]);

  const seek = (seconds: number) => void player.seekTo(seconds).catch(() => {});
  return {
    position: currentTime,
    duration: duration || 0,
    playing,
    failed,
    play() {
      if (failed) {
        setFailed(false);
        player.replace(uri);
      } else if (duration && currentTime >= duration - 0.25) seek(0);
      start(player);
    },
    pause: () => player.pause(),
    seek,
  };
}
