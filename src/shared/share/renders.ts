import { failureMessage } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { type Captured, type CaptureOptions, captureView, isSamePicture } from '@/platform/capture';
import { photoLibrary } from '@/platform/photoLibrary';
import { getUrlFromId, shareAddress } from './addresses';
import type { CardShareState, DetailParams } from './records';

export interface GallerySnapshot {
  /** The file of the picture. */
  path: string;
  /** Its address in the photo library. */
  savedPath: string;
}

/** The uploaded image of a card. The addresses are empty when the back end did not name it. */
export interface RenderUpload {
  shareUri: string;
  externalImageUri: string;
  renderSlug: string;
  renderId?: string;
}

interface Uploaded {
  path: string;
  upload: RenderUpload;
}

/** By card, its last picture: a card that still looks the same is not uploaded again. */
const uploaded = new Map<string, Promise<Uploaded | undefined>>();

/** The library gets no second copy of a view that still looks as it did on the `last` picture. */
export async function saveViewSnapshotToGallery(
  view: Captured,
  options?: CaptureOptions,
  last?: GallerySnapshot,
): Promise<GallerySnapshot> {
  const path = await captureView(view, { format: 'jpg', quality: 0.9, ...options });
  if (last && (await isSamePicture(last.path, path))) return last;
  return { path, savedPath: await photoLibrary.save(path, 'Quorvel') };
}

/** Names a card's image: the same card of the same day has the same name. */
export function getRenderSlug({ date, period, item }: DetailParams, { viewer, layout, id }: CardShareState): string {
  return `${viewer?.id ?? ''}_tarrowimg${date?.dayKey() ?? ''}${period ?? ''}_${layout}${item?.id || id || ''}`;
}

export async function uploadScreenshot(
  path: string,
  params: DetailParams,
  state: CardShareState,
): Promise<RenderUpload> {
  const renderSlug = getRenderSlug(params, state);
  const before = uploaded.get(renderSlug);
  // One after another: a slow upload must not put an older picture in the place of a newer one.
  const uploading = (async () => {
    const last = await before;
    if (last && (await isSamePicture(last.path, path))) return last;
    return { path, upload: await send(path, renderSlug, params, state) };
  })();
  // Without an id nobody can see the card, and after a failure nobody knows which picture is stored: the next attempt
  // uploads it again.
  const kept = uploading.then(
    (sent) => (sent.upload.renderId ? sent : undefined),
    () => undefined,
  );
  uploaded.set(renderSlug, kept);
  return (await uploading).upload;
}

async function send(
  path: string,
  renderSlug: string,
  { date }: DetailParams,
  { viewer, layout }: CardShareState,
): Promise<RenderUpload> {
  const outcome = await StatActionCreators.uploadRenderImage(renderSlug, path);
  if (!outcome.ok) throw new Error(failureMessage(outcome));
  const renderId = outcome.value.id;
  return {
    shareUri: shareAddress(viewer?.username, renderId, layout, date),
    externalImageUri: getUrlFromId(viewer?.id, renderId),
    renderSlug,
    renderId,
  };
}

/** The card's picture is to be uploaded anew, or was deleted. */
export function resetCacheForSlug(renderSlug: string): void {
  uploaded.delete(renderSlug);
}
