import { useEffect, useState } from 'react';
import { alert } from '@/platform/alert';
import { permissions } from '@/platform/permissions';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { loadPhotoPages } from '../photoPages';
import type { BatchTimeRange } from './batchState';

const PAGE = 40;
const MOST = 3000;

/**
 * On Android, users may allow access to only some photos. They can select others each time that the app requests the
 * permission, but not when it only checks it. `chooseAnew` therefore skips the check.
 */
async function mayReadPhotos(chooseAnew: boolean): Promise<boolean> {
  if (!chooseAnew && (await permissions.check('photo')) === 'granted') return true;
  return (await permissions.request('photo')) === 'granted';
}

const tellNoAccess = () =>
  alert('Missing access to photos', 'Photo access is required for the batch upload feature to work.');

const tellNoPhotos = () =>
  alert(
    'No recent photos found during this time',
    'You will need to take food photos on your phone to be able to upload them later. Permissions to show all photos must also be granted for Quorvel to be able to show your photos for the day.',
  );

/** Returns the photos of a time range, or undefined until all of them have loaded. */
export function useBatchPhotos({ start, end }: BatchTimeRange) {
  const [assets, setAssets] = useState<readonly PhotoAsset[]>();
  const [attempt, setAttempt] = useState({ after: 160, chooseAnew: false });
  const [createdAfter, createdBefore] = [start.valueOf(), end.valueOf()];

  useEffect(() => {
    let current = true;
    async function loadAssets() {
      if (!(await mayReadPhotos(attempt.chooseAnew))) throw new Error('No access to the photo library');
      for await (const loaded of loadPhotoPages({ createdAfter, createdBefore, first: PAGE }, MOST)) {
        if (!current) return;
        if (loaded.isLoading) continue;
        setAssets(loaded.assets);
        if (!loaded.assets.length) tellNoPhotos();
      }
    }
    // Reading the library also fails if the user revokes access between two pages.
    const timer = setTimeout(() => loadAssets().catch(() => current && tellNoAccess()), attempt.after);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [createdAfter, createdBefore, attempt]);

  function reload() {
    setAssets(undefined);
    setAttempt({ after: 500, chooseAnew: true });
  }
  return { assets, reload };
}
