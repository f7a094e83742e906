import { useEventListener } from 'expo';
import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isIos } from '../os';
import type { Sound, SoundOptions } from './types';

/** The players that are playing or about to, in the order in which they were started. */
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
 * Called when a player has begun to play, which may also be due to the lock screen's controls. Players that were started
 * before it are only paused now: on iOS, pausing one while no other plays ends the audio session.
 */
function pauseEarlier(player: AudioPlayer) {
  // On Android, the library gives up the audio focus whenever a player pauses or has to load, and requests it only in
  // `play`.
  if (!isIos) player.play();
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
  // Android reports an error once, and at the same moment a status without it. React would only render the latter.
  const [failed, setFailed] = useState(false);
  const wasPlaying = useRef(false);
  useEventListener(player, 'playbackStatusUpdate', ({ error, isLoaded, playing: isToPlay }) => {
    if (error || isLoaded) setFailed(!!error);
    const isPlaying = isLoaded && isToPlay;
    // The player may have been paused since it sent this event.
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
