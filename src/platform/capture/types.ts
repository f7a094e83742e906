import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CaptureOptions {
  /** The size of the picture in pixels. By default it has the resolution of the screen. */
  width?: number;
  height?: number;
  format?: 'jpg' | 'png';
  /** 0 to 1. Only for "jpg". */
  quality?: number;
}

export type CapturableView = View | RefObject<View | null> | null;

/**
 * Takes a picture of a view, and resolves to the file's path, or in browsers to its address. Wrap everything that may
 * contain photos in `IsViewCapturedContext`.
 */
export type CaptureView = (view: CapturableView, options?: CaptureOptions) => Promise<string>;

/** Resolves to whether two captured pictures are the same. If one of the files no longer exists, they are not. */
export type IsSamePicture = (one: string, other: string) => Promise<boolean>;
