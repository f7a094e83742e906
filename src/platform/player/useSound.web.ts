import { useEffect, useEffectEvent, useState } from 'react';
import type { Sound, SoundOptions } from './types';

const statusOf = ({ currentTime, duration, paused, error }: HTMLAudioElement) => ({
  position: currentTime,
  duration: Number.isFinite(duration) ? duration : 0,
  playing: !paused && !error,
  failed: !!error,
});

// Browsers may refuse to start without a press. The button then still says "Play".
const play = (audio: HTMLAudioElement) => void audio.play().catch(() => {});

export function useSound({ uri, autoPlay, onEnd }: SoundOptions): Sound {
  const [audio] = useState(() => new Audio());
  const [status, setStatus] = useState(() => statusOf(audio));
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    const leaving = new AbortController();
    for (const event of ['timeupdate', 'durationchange', 'play', 'pause', 'error', 'emptied'])
      audio.addEventListener(event, () => setStatus(statusOf(audio)), { signal: leaving.signal });
    audio.addEventListener('ended', () => end(), { signal: leaving.signal });
    audio.src = uri;
    if (autoPlay) play(audio);
    return () => {
      leaving.abort();
      audio.pause();
    };
  }, [audio, uri, autoPlay]);

  return {
    ...status,
    play() {
      if (audio.error) audio.load();
      play(audio);
    },
    pause: () => audio.pause(),
    seek(seconds) {
      audio.currentTime = seconds;
      setStatus(statusOf(audio));
    },
  };
}
