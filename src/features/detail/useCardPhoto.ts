/*
 * Follows one card photo from upload to deletion. A stored upload sets a flag, and while the photo
 * has no processed address, that flag keeps a timer fetching the stat again. The caller passes the
 * current photo in as `image`, which ends the polling once it has its address.
 */
import { useCallback, useEffect, useState } from 'react';
import type { PickedImage, StatPhoto } from '@/core/stats/records';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';

const FIRST_POLL = 250;

/** The photo behind a card's photo layouts: uploads it, waits until the back end has processed it, and deletes it. */
export function useCardPhoto(slug: string, image: StatPhoto | undefined) {
  const { run, isBusy } = useWriteRequest();
  const [uploaded, setUploaded] = useState(false);
  const justAddedPhoto = uploaded && !image?.processedUri;

  const timers = useTimers();
  useEffect(() => {
    if (!justAddedPhoto) return;
    const checkStatsAgain = (delay: number) =>
      timers.after(delay, () => {
        StatActionCreators.fetchStatForSlug(slug, true);
        // Each wait is 1.5 times the last: 250, 375, then 562.5 ms. There is no limit on attempts;
        // only the effect's cleanup ends the chain.
        checkStatsAgain(1.5 * delay);
      });
    checkStatsAgain(FIRST_POLL);
    return () => timers.clear();
  }, [justAddedPhoto, slug, timers]);

  const uploadPhoto = useCallback(
    (picked: PickedImage) =>
      run(() => StatActionCreators.uploadCardBackgroundImage(slug, picked), {
        key: 'upload',
        onStored: () => setUploaded(true),
        alert: 'Your photo was not added',
      }),
    [run, slug],
  );

  const id = image?.id;
  const deletePhoto = useCallback(() => {
    if (!id) return;
    // Must be reset, because once the deleted photo is gone from `image`, a flag still set would
    // start the polling again.
    setUploaded(false);
    run(() => StatActionCreators.deleteImage(id), { key: 'delete', alert: 'Your photo was not deleted' });
  }, [run, id]);

  // While a deletion is pending, `hasPhoto` is already false.
  const photoIsDeleting = isBusy('delete');
  return {
    uploadingPhoto: isBusy('upload'),
    justAddedPhoto,
    photoIsDeleting,
    hasPhoto: Boolean(image) && !photoIsDeleting,
    uploadPhoto,
    deletePhoto,
  };
}
