import { messageOf } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { type Captured, type CaptureOptions, captureView } from '@/platform/capture';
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

/** A card that did not change is uploaded once. Another photo behind it makes it another card. */
const uploaded = new Map<string, { photoId?: string; upload: RenderUpload }>();

export async function saveViewSnapshotToGallery(view: Captured, options?: CaptureOptions): Promise<GallerySnapshot> {
  const path = await captureView(view, { format: 'jpg', quality: 0.9, ...options });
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
  const known = uploaded.get(renderSlug);
  if (known && known.photoId === state.photoId) return known.upload;
  const outcome = await StatActionCreators.uploadRenderImage(renderSlug, path);
  if (!outcome.ok) throw new Error(messageOf(outcome));
  const renderId = outcome.value.id;
  const { viewer, layout, photoId } = state;
  const upload: RenderUpload = {
    shareUri: shareAddress(viewer?.username, renderId, layout, params.date),
    externalImageUri: getUrlFromId(viewer?.id, renderId),
    renderSlug,
    renderId,
  };
  // Without an id nobody can see the card: the next attempt uploads it again.
  if (renderId) uploaded.set(renderSlug, { photoId, upload });
  return upload;
}

/** The card has changed, or its image was deleted. */
export function resetCacheForSlug(renderSlug: string): void {
  uploaded.delete(renderSlug);
}
