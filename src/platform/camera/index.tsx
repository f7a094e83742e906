/*
 * Wraps the camera of expo-camera in the props and the handle that the app uses on phones as in
 * browsers. The parent gets no access to the native view, only to a handle whose calls go through
 * an inner ref. Photos and videos both pass addressOf, so a call either resolves to a usable
 * address or rejects.
 */
import { CameraView as NativeCamera } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import type { CameraViewProps } from './types';

export type { CameraHandle, VideoOptions } from './types';

/** On iOS, the file has no address if the storage is full. */
function addressOf(file: { uri?: string } | undefined): string {
  if (!file?.uri) throw new Error('The camera gave nothing');
  return file.uri;
}

/** The camera's live preview. Render it once the permission "camera" is granted. */
export function CameraView({
  ref,
  facing = 'back',
  mode = 'photo',
  hasSound,
  onReady,
  onError,
  style,
}: CameraViewProps) {
  const camera = useRef<NativeCamera>(null);

  useImperativeHandle(
    ref,
    () => ({
      // Before the native view is mounted, the optional call gives undefined, and addressOf turns
      // that into a rejection. The handle never resolves without a file.
      takePicture: async (options) => addressOf(await camera.current?.takePictureAsync(options)),
      record: async ({ maxSeconds, maxBytes } = {}) =>
        addressOf(await camera.current?.recordAsync({ maxDuration: maxSeconds, maxFileSize: maxBytes })),
      stopRecording: () => camera.current?.stopRecording(),
    }),
    [],
  );

  return (
    <NativeCamera
      ref={camera}
      facing={facing}
      mode={mode === 'video' ? 'video' : 'picture'}
      mute={!hasSound}
      videoQuality="480p"
      onCameraReady={onReady}
      onMountError={onError}
      style={style}
    />
  );
}
