import { useEventListener } from 'expo';
import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isIos } from '../os';
import type { Sound, SoundOptions } from './types';

/** The players that are playing or will play once they have loaded, in the order in which they were started. */
const started = new Set<AudioPlayer>();

/** During a phone call, `play` throws on iOS. The button then still says "Play". */
function start(player: AudioPlayer) {
  started.delete(player);
  started.add(player);
  try {
    player.play();
  } catch (error) {
    console.log('The sound was not started:', error);
  }
}

/**
 * Pauses the players that were started before this one. Call this only when the player has begun to play: on iOS, the audio
 * session ends if a player is paused while no other one plays.
 */
function pauseEarlier(player: AudioPlayer) {
  // On Android, the library gives up the audio focus when a player pauses or has to load, and no other one is playing. Only
  // `play` requests the focus again.
  if (!isIos) player.play();
  // The controls on the lock screen start a player without `start`, so the player may be missing in the set.
  started.add(player);
  for (const earlier of started) {
    if (earlier === player) break;
    started.delete(earlier);
    earlier.pause();
  }
}

export function useSound({ uri, label, autoPlay, onEnd }: SoundOptions): Sound {
  const player = useAudioPlayer(uri, { updateInterval: 250 });
  const { currentTime, duration, playing, didJustFinish } = useAudioPlayerStatus(player);
  // On Android, the status contains an error only once, and another status without it follows at the same moment. React
  // would render only the second one, so the error is kept here.
  const [failed, setFailed] = useState(false);
  const wasPlaying = useRef(false);
  useEventListener(player, 'playbackStatusUpdate', ({ error, isLoaded, playing: isToPlay }) => {
    if (error || isLoaded) setFailed(!!error);
    const isPlaying = isLoaded && isToPlay;
    // The event may be late: checks that the player has not been paused since.
    if (isPlaying && !wasPlaying.current && player.playing) pauseEarlier(player);
    wasPlaying.current = isPlaying;
  });

  const begin = useEffectEvent((fresh: typeof player) => {
    setAudioModeAsync({ playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' }).catch(
      (error) => console.log('Background audio:', error),
    );
    // Android stops a sound in the background after some minutes, unless it has controls on the lock screen.
    fresh.setActiveForLockScreen(true, { title: label });
    if (autoPlay) start(fresh);
  });
  useEffect(() => {
    begin(player);
    return () => void started.delete(player);
  }, [player]);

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
