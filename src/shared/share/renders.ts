import { failureMessage } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { type CapturableView, type CaptureOptions, captureView, isSamePicture } from '@/platform/capture';
import { photoLibrary } from '@/platform/photoLibrary';
import { getSharedCardUrl, getUrlFromId } from './addresses';
import type { CardShareState, DetailParams } from './records';

export interface GallerySnapshot {
  /** The file of the picture. */
  path: string;
  /** Its URI in the photo library. */
  savedPath: string;
}

/** The uploaded image of a card. The URIs are empty if the back end returned no id for it. */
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

/** The latest uploaded picture of each card, by its slug. A card that still looks the same is not uploaded again. */
const uploaded = new Map<string, Promise<Uploaded | undefined>>();

/**
 * Saves a picture of a view to the photo library. If the view still looks the same as on the `last` picture, returns that
 * picture and saves nothing.
 */
export async function saveViewSnapshotToGallery(
  view: CapturableView,
  options?: CaptureOptions,
  last?: GallerySnapshot,
): Promise<GallerySnapshot> {
  const path = await captureView(view, { format: 'jpg', quality: 0.9, ...options });
  if (last && (await isSamePicture(last.path, path))) return last;
  return { path, savedPath: await photoLibrary.save(path, 'Quorvel') };
}

/** Returns the name of a card's image. The same card of the same day always has the same name. */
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
  // Uploads run one after another, so that a slow upload can't replace a newer picture with an older one.
  const uploading = (async () => {
    const last = await before;
    if (last && (await isSamePicture(last.path, path))) return last;
    return { path, upload: await send(path, renderSlug, params, state) };
  })();
  // Without an id, other users can't see the card. After a failure, it is unknown which picture the back end has. In both
  // cases the next attempt uploads the picture again.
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
    shareUri: getSharedCardUrl(viewer?.username, renderId, layout, date),
    externalImageUri: getUrlFromId(viewer?.id, renderId),
    renderSlug,
    renderId,
  };
}

/** Call this when the card's picture has to be uploaded again, or was deleted. */
export function resetCacheForSlug(renderSlug: string): void {
  uploaded.delete(renderSlug);
}
