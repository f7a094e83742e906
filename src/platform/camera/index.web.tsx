/*
 * Shows the camera in a video element, and takes photos and videos from the same stream. An effect
 * opens the stream for the chosen side and puts it into the element, where takePicture and record
 * then find it. Each recording has its own AbortController: stopRecording, the limits and the
 * cleanup of the effect all end it by aborting. The camera belongs to the effect, but the
 * microphone only to a single recording.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { paintJpeg } from '../images/canvas.web';
import { permissions } from '../permissions';
import type { CameraViewProps, VideoOptions } from './types';

export type { CameraHandle, VideoOptions } from './types';

function stopTracks(stream: MediaStream | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/**
 * Checks the permission first, because getUserMedia would otherwise ask the user in the middle of
 * starting a recording. Undefined means that the video is recorded without sound.
 */
async function openMicrophone(): Promise<MediaStream | undefined> {
  if ((await permissions.check('microphone')) !== 'granted') return undefined;
  return navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => undefined);
}

/** Records until `stop` is aborted or a limit is reached. */
async function record(camera: MediaStream, limits: VideoOptions, stop: AbortController): Promise<string> {
  const { maxSeconds, maxBytes = Infinity } = limits;
  const microphone = await openMicrophone();
  // The timer starts after the microphone is open, so waiting for it doesn't shorten the video.
  // Without maxSeconds, or with 0, there is no time limit.
  const timer = maxSeconds ? setTimeout(() => stop.abort(), maxSeconds * 1000) : undefined;
  try {
    // The recording may have been stopped while the microphone was opening. An aborted signal
    // doesn't fire onabort again, so without this line the recorder would start and miss the stop.
    stop.signal.throwIfAborted();
    const stream = new MediaStream([...camera.getTracks(), ...(microphone?.getTracks() ?? [])]);
    const recorder = new MediaRecorder(stream, { videoBitsPerSecond: 1_500_000 });
    const pieces: Blob[] = [];
    recorder.ondataavailable = ({ data }) => {
      pieces.push(data);
      // The limit is checked once per piece, so a film can exceed it by about one piece. At
      // 1,500,000 bits per second, half a second is about 93,750 bytes: with maxBytes 1,000,000,
      // the eleventh piece brings the sum to 1,031,250 and ends the recording. The last piece
      // arrives after the stop, but a second abort has no effect.
      if (pieces.reduce((bytes, { size }) => bytes + size, 0) >= maxBytes) stop.abort();
    };
    stop.signal.onabort = () => recorder.stop();
    await new Promise((stopped, failed) => {
      // Set before the start, so that no event is missed. The recorder delivers its last piece
      // before it fires onstop, so the pieces are complete when the promise resolves.
      recorder.onstop = stopped;
      recorder.onerror = failed;
      recorder.start(500);
    });
    // The browser chooses the format, so the type is taken from the first piece.
    const film = new Blob(pieces, { type: pieces[0]?.type });
    if (!film.size) throw new Error('Nothing was recorded');
    return URL.createObjectURL(film);
  } finally {
    // Runs after failures, too. Only the microphone is stopped, because the preview still needs
    // the camera's tracks.
    clearTimeout(timer);
    stopTracks(microphone);
  }
}

export function CameraView({ ref, facing = 'back', onReady, onError, style }: CameraViewProps) {
  const preview = useRef<HTMLVideoElement>(null);
  const recording = useRef<AbortController>(undefined);
  // Calls the latest onError without being a dependency of the effect. A new callback would
  // otherwise close and reopen the camera.
  const fail = useEffectEvent(() => onError?.());

  useEffect(() => {
    let open = true;
    const video = { facingMode: facing === 'front' ? 'user' : 'environment', width: { ideal: 1280 } };
    // Browsers leave out mediaDevices on insecure pages. The rejected promise sends this case to
    // onError as well.
    const opening = navigator.mediaDevices?.getUserMedia({ video }) ?? Promise.reject();
    opening.then(
      (stream) => {
        if (open && preview.current) preview.current.srcObject = stream;
      },
      () => open && fail(),
    );
    // Ends the recording before its tracks stop. The stream may arrive only after this cleanup, so
    // its tracks are stopped through the promise; otherwise the camera would stay on.
    return () => {
      open = false;
      recording.current?.abort();
      opening.then(stopTracks, () => {});
    };
  }, [facing]);

  useImperativeHandle(
    ref,
    () => ({
      async takePicture({ quality = 0.9 } = {}) {
        const video = preview.current;
        // The width is 0 until the first data of the stream has arrived.
        if (!video?.videoWidth) throw new Error('The camera is not ready');
        const { videoWidth, videoHeight } = video;
        // Draws the whole frame from the stream. The mirroring and cropping of the preview are
        // only styles, so they don't affect the photo.
        const jpeg = await paintJpeg(videoWidth, videoHeight, quality, (canvas) => canvas.drawImage(video, 0, 0));
        return URL.createObjectURL(jpeg);
      },
      async record(limits = {}) {
        const stream = preview.current?.srcObject;
        if (!(stream instanceof MediaStream)) throw new Error('The camera is not ready');
        recording.current = new AbortController();
        return record(stream, limits, recording.current);
      },
      stopRecording: () => recording.current?.abort(),
    }),
    [],
  );

  // The preview of the front camera is mirrored, because users expect to see themselves as in a mirror.
  const scale = facing === 'front' ? '-1 1' : undefined;
  return (
    <View style={style}>
      <video
        ref={preview}
        autoPlay
        muted
        playsInline
        onLoadedData={() => onReady?.()}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover', scale }}
      />
    </View>
  );
}
