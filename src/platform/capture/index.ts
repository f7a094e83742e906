import type { CaptureView } from './types';

export type { Captured, CaptureOptions } from './types';

export const captureView: CaptureView = async (view, options) => {
  if (!view) throw new Error('There is nothing to take a picture of');
  const { captureRef } = await import('react-native-view-shot');
  const file = await captureRef(view, { ...options, result: 'tmpfile' });
  return file.replace('file://', '');
};
