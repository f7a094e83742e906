import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync, VideoExportPreset } from 'expo-image-picker';
import { asJpegName, fittingWidth } from './fitting';
import { rejectIfCutOff } from './rejectIfCutOff';
import type { Images } from './types';

export type { PickedFile } from './types';

type Size = { width: number; height: number };

async function writeJpeg(uri: string, quality: number, widthFor: (size: Size) => number): Promise<string> {
  // Reads the size from the decoded image, where the photo's orientation is taken into account. The size that the picker
  // reports may be 0.
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const scaled = await ImageManipulator.manipulate(original)
    .resize({ width: widthFor(original) })
    .renderAsync();
  try {
    const written = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    await rejectIfCutOff(written.uri);
    return written.uri;
  } finally {
    // A decoded photo takes tens of megabytes. With many of them, memory would run out before they are garbage collected.
    original.release();
    scaled.release();
  }
}

export const images: Images = {
  async pickPhoto({ maxSize, quality }) {
    const picked = (await launchImageLibraryAsync({ mediaTypes: 'images' })).assets?.[0];
    if (!picked) return undefined;
    const uri = await writeJpeg(picked.uri, quality, (size) => fittingWidth(maxSize, size));
    return { uri, fileName: asJpegName(picked.fileName), type: 'image/jpeg', fileSize: new File(uri).size };
  },
  async pickVideo() {
    const options = { mediaTypes: 'videos', videoExportPreset: VideoExportPreset.MediumQuality } as const;
    const picked = (await launchImageLibraryAsync(options)).assets?.[0];
    if (!picked) return undefined;
    const { uri, fileName, mimeType, fileSize } = picked;
    return { uri, fileName: fileName ?? 'video.mp4', type: mimeType ?? 'video/mp4', fileSize };
  },
  resize: (uri, { width, quality }) => writeJpeg(uri, quality, () => width),
};
