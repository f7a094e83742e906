import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CaptureOptions {
  /** Of the picture, in pixels; without them it is as sharp as the screen. */
  width?: number;
  height?: number;
  format?: 'jpg' | 'png';
  /** 0 to 1, for "jpg". */
  quality?: number;
}

export type Captured = View | RefObject<View | null> | null;

/**
 * Takes a picture of a part of the screen, and gives the file's path; in a browser it is an address. Whatever shows
 * photos in that part belongs inside `Pictured`.
 */
export type CaptureView = (view: Captured, options?: CaptureOptions) => Promise<string>;

/** Whether two of its pictures look the same. One that is no longer there looks like no other. */
export type IsSamePicture = (one: string, other: string) => Promise<boolean>;
