/*
 * Takes pictures of elements in browsers by turning them into an SVG, loading it as an image and
 * painting that on a canvas. The result is the address of a blob in memory. Pictures are compared
 * byte by byte, after fetching both addresses.
 */
import { elementToSvg, loadImage } from './drawing.web';
import type { CaptureView, IsSamePicture } from './types';

export type { CapturableView, CaptureOptions } from './types';

export const captureView: CaptureView = async (view, { width, height, format = 'png', quality } = {}) => {
  // Accepts a ref or the view itself. In browsers, a view is an HTML element.
  const element = (view && 'current' in view ? view.current : view) as unknown as HTMLElement | null;
  if (!element) throw new Error('There is nothing to take a picture of');
  const image = await loadImage(await elementToSvg(element));
  const canvas = document.createElement('canvas');
  // An element 360 wide on a screen with a ratio of 2 gives a canvas 720 wide. Width and height
  // fall back separately.
  canvas.width = width ?? element.offsetWidth * devicePixelRatio;
  canvas.height = height ?? element.offsetHeight * devicePixelRatio;
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  const type = format === 'jpg' ? 'image/jpeg' : 'image/png';
  // The browser gives null if it can't encode the canvas, for example because one side is 0.
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
  if (!file) throw new Error('The picture could not be written');
  return URL.createObjectURL(file);
};

/**
 * Undefined means that the address can't be read, for example because it was revoked.
 */
async function bytesOf(address: string): Promise<Uint8Array | undefined> {
  try {
    return new Uint8Array(await (await fetch(address)).arrayBuffer());
  } catch {
    return undefined;
  }
}

export const isSamePicture: IsSamePicture = async (one, other) => {
  if (one === other) return true;
  const [first, second] = await Promise.all([bytesOf(one), bytesOf(other)]);
  // The lengths are compared first, since otherwise a file would equal a longer one that begins
  // with the same bytes. An unreadable file never counts as equal here.
  return Boolean(first && first.length === second?.length && first.every((byte, place) => byte === second[place]));
};
