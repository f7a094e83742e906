import { File } from 'expo-file-system';
import { PixelRatio } from 'react-native';
import { rejectIfCutOff } from '../images/rejectIfCutOff';
import { isIos } from '../os';
import type { CaptureView, IsSamePicture } from './types';

export type { CapturableView, CaptureOptions } from './types';

/** The library expects the size of the picture in points on iOS, and in pixels on Android. */
const inPoints = (pixels?: number) => (isIos && pixels ? pixels / PixelRatio.get() : pixels);

export const captureView: CaptureView = async (view, options = {}) => {
  if (!view) throw new Error('There is nothing to take a picture of');
  const { captureRef } = await import('react-native-view-shot');
  // On an iPhone with a pixel ratio of 3, a width of 1080 becomes 360. A missing size stays
  // undefined. The sizes must be spread after the options to replace the ones in pixels.
  const size = { width: inPoints(options.width), height: inPoints(options.height) };
  const file = await captureRef(view, { ...options, ...size, result: 'tmpfile' });
  if (options.format === 'jpg') await rejectIfCutOff(file);
  return file.replace('file://', '');
};

export const isSamePicture: IsSamePicture = async (one, other) => {
  if (one === other) return true;
  // Two unreadable files would both lack a hash and seem equal, so the result also requires that
  // the first hash exists. Equal paths were already accepted above, without reading a file.
  const [first, second] = [one, other].map((file) => new File(`file://${file}`).info({ md5: true }).md5);
  return Boolean(first) && first === second;
};
