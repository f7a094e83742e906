import { useEventListener } from 'expo';
import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isIos } from '../os';
import type { Sound, SoundOptions } from './types';

/** Those that sound or are to, the one that was started last at the end. */
const started = new Set<AudioPlayer>();

/** An iPhone refuses during a phone call. The button then goes on saying "Play". */
function start(player: AudioPlayer) {
  started.delete(player);
  started.add(player);
  try {
    player.play();
  } catch (refusal) {
    console.log('The sound was not started:', refusal);
  }
}

/**
 * It has begun to sound, which may also have been asked for on the lock screen. What was started before it falls silent
 * only now: while nothing sounds yet, an iPhone would take that for the end of all sound.
 */
function soundAlone(player: AudioPlayer) {
  // Android gives up the right to sound whenever it pauses or has to load, and asks for it only here.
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
  // Android tells of a failure once, and at the same moment of a state that has none: React would draw only that.
  const [failed, setFailed] = useState(false);
  const sounded = useRef(false);
  useEventListener(player, 'playbackStatusUpdate', ({ error, isLoaded, playing: isToPlay }) => {
    if (error || isLoaded) setFailed(!!error);
    const sounds = isLoaded && isToPlay;
    // It may have been paused since it told this.
    if (sounds && !sounded.current && player.playing) soundAlone(player);
    sounded.current = sounds;
  });

  const begin = useEffectEvent((fresh: typeof player) => {
    setAudioModeAsync({ playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' }).catch(
      (refusal) => console.log('Background audio:', refusal),
    );
    // Android stops a sound in the background after some minutes unless the lock screen shows it.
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
