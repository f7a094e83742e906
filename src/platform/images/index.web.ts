/*
 * Lets the user choose photos and videos through a file input, and scales images on a canvas. A
 * photo passes through `loadImage` and `scale` and becomes a new JPEG, while a video keeps its
 * bytes, name and type. Results are handed over as blob addresses.
 */
import { loadImage, paintJpeg } from './canvas.web';
import { asJpegName, fittingWidth } from './fitting';
import type { Images } from './types';

export type { PickedFile } from './types';

function chooseFile(accept: string): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, hidden: true });
  // Safari loses the input while its file picker is open, unless the input is part of the page.
  document.body.append(input);
  return new Promise<File | undefined>((answer) => {
    input.addEventListener('change', () => answer(input.files?.[0]));
    // Without this answer, the promise would stay pending after a cancel and the input would stay
    // in the page.
    input.addEventListener('cancel', () => answer(undefined));
    input.click();
  }).finally(() => input.remove());
}

function scale(image: HTMLImageElement, width: number, quality: number): Promise<Blob> {
  // A 4000 × 3000 image at width 900 gets height 675. A 2000 × 1 image would round to 0, so the
  // minimum is 1.
  const height = Math.max(1, Math.round((image.height * width) / image.width));
  return paintJpeg(width, height, quality, (canvas) => canvas.drawImage(image, 0, 0, width, height));
}

export const images: Images = {
  async pickPhoto({ maxSize, quality }) {
    const file = await chooseFile('image/*');
    if (!file) return undefined;
    const address = URL.createObjectURL(file);
    // The address is needed only until the image has loaded, and is also released if loading
    // fails.
    const image = await loadImage(address).finally(() => URL.revokeObjectURL(address));
    const jpeg = await scale(image, fittingWidth(maxSize, image), quality);
    return { uri: URL.createObjectURL(jpeg), fileName: asJpegName(file.name), type: jpeg.type, fileSize: jpeg.size };
  },
  async pickVideo() {
    const file = await chooseFile('video/*');
    return file && { uri: URL.createObjectURL(file), fileName: file.name, type: file.type, fileSize: file.size };
  },
  resize: async (uri, { width, quality }) => URL.createObjectURL(await scale(await loadImage(uri), width, quality)),
};
