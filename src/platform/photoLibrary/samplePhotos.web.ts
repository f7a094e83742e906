import { settings } from '@/settings';
import { loadImage, paintJpeg } from '../images/canvas.web';
import type { PhotoAsset, PhotoLibrary } from './types';

type Subject = 'meal' | 'view' | 'screenshot';

/** The photos that the sample user takes every day. */
const DAY: readonly (readonly [hour: number, Subject, pictures: readonly string[]])[] = [
  [7, 'view', ['photos/morning']],
  [7.8, 'meal', ['food/oatmeal', 'food/avocado-toast', 'food/yogurt']],
  [10.3, 'meal', ['food/coffee']],
  [11.1, 'screenshot', ['help/notes']],
  [12.65, 'meal', ['food/salad-bowl', 'food/sandwich', 'food/sushi', 'food/burrito']],
  [15.6, 'meal', ['food/apple', 'food/smoothie']],
  [17.7, 'view', ['photos/afternoon']],
  [18.4, 'view', ['photos/evening']],
  [19.4, 'meal', ['food/salmon', 'food/pasta', 'food/pizza', 'food/curry', 'food/steak']],
  [22.1, 'screenshot', ['help/chart']],
];
const TOWN = { latitude: 42.3668, longitude: -71.1061 };

interface Shot {
  time: number;
  subject: Subject;
  picture: string;
}

/** Yields the photos of a time range, the newest first. It is a generator because the range may be years long. */
function* shotsBetween(start: number, end: number): Generator<Shot> {
  const day = new Date(end);
  for (day.setHours(24, 0, 0, 0); day.getTime() > start; ) {
    day.setDate(day.getDate() - 1);
    for (const [hour, subject, pictures] of DAY.toReversed()) {
      const time = new Date(day).setMinutes(Math.round(hour * 60) + (day.getDate() % 7));
      const picture = `${pictures[day.getDate() % pictures.length]}-${day.getDate()}`;
      if (time > start && time < end) yield { time, subject, picture };
    }
  }
}

async function develop({ time, subject, picture }: Shot): Promise<PhotoAsset> {
  const image = await loadImage(`${settings.mediaHost}images/${picture}.jpg`);
  const [width, height] = subject === 'screenshot' ? [390, 844] : [450, 600];
  // Each photo is cropped a little differently, so that no two files are alike.
  const framing = Math.abs(Math.sin(time));
  const scale = Math.max(width / image.width, height / image.height) * (1 + 0.15 * framing);
  const [wide, tall] = [image.width * scale, image.height * scale];
  const jpeg = await paintJpeg(width, height, 0.8, (canvas) =>
    canvas.drawImage(image, (width - wide) / 2, (height - tall) * framing, wide, tall),
  );
  const mediaSubtypes = subject === 'screenshot' ? [subject] : [];
  return { id: `${subject}-${time}`, uri: URL.createObjectURL(jpeg), creationTime: time, mediaSubtypes };
}

const developed = new Map<number, PhotoAsset>();

async function assetOf(shot: Shot): Promise<PhotoAsset> {
  const asset = developed.get(shot.time) ?? (await develop(shot));
  developed.set(shot.time, asset);
  return asset;
}

/** A photo library made of the media host's images. */
export const samplePhotos: Pick<PhotoLibrary, 'list' | 'locationOf'> = {
  async list({ createdAfter, createdBefore, first, after }) {
    const shots: Shot[] = [];
    const end = Math.min(after ? Number(after) : createdBefore, Date.now());
    for (const shot of shotsBetween(createdAfter, end)) if (shots.push(shot) > first) break;
    const assets = await Promise.all(shots.slice(0, first).map(assetOf));
    return { assets, endCursor: String(assets.at(-1)?.creationTime ?? end), hasNextPage: shots.length > first };
  },
  locationOf: async (id) => (id.startsWith('screenshot') ? undefined : TOWN),
};
