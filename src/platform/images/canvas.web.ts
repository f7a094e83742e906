export async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  // Browsers don't let a page export a canvas with an image from another origin, unless the image was requested like this.
  image.crossOrigin = 'anonymous';
  await new Promise((loaded, failed) => {
    image.onload = loaded;
    image.onerror = () => failed(new Error('The picture cannot be read'));
    image.src = address;
  });
  return image;
}

export function paintJpeg(
  width: number,
  height: number,
  quality: number,
  paint: (canvas: OffscreenCanvasRenderingContext2D) => void,
): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  if (!context) return Promise.reject(new Error('The browser cannot draw'));
  // JPEG has no transparency. Without this white background, transparent areas would turn black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  context.imageSmoothingQuality = 'high';
  paint(context);
  return canvas.convertToBlob({ type: 'image/jpeg', quality });
}
