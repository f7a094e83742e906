import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { type Outcome, unsentFailure, withFailureAlert } from '@/core/api';
import { useStores } from '@/core/flux';
import { getSizes } from '@/core/screen/ScreenSizes';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import type { Viewer } from '@/core/user/records';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { requestPhotoPermission } from '@/features/cards/entries/photos';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { crashReporting } from '@/platform/crashReporting';
import { Haptics } from '@/platform/haptics';
import { CardLayoutHelpers } from '@/shared/cards';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type GallerySnapshot, type RenderUpload, ShareHelpers } from '@/shared/share';
import type { DetailSubject } from '../data/subject';

const STORES = [StatStore];
const SIDE = 2 * getSizes().windowWidth;
const MOST_ATTEMPTS = 20;
const ADD_A_PHOTO =
  'Add a photo first! Since this is a photo card, you should select a photo before saving. \n\nTip: You can crop to a square before uploading for full control over how it will appear.';

/** The visible card. */
interface Shown {
  subject: DetailSubject;
  viewer: Viewer;
  layout: LayoutKey;
  id?: string;
  view: RefObject<View | null>;
  /** The card has replaced its loading state. */
  ready: boolean;
  photo: 'none' | 'coming' | 'there';
  /** The photo behind the card. */
  photoId?: string;
  onAccessMissing: () => void;
}

/** How far sharing the card has come. */
interface Results {
  snapshot?: GallerySnapshot;
  saved?: RenderUpload;
  /** Why the card isn't saved. Undefined while a save is pending. */
  unsaved?: 'removed' | 'failed';
}

const slugOf = ({ subject, viewer, layout, id }: Shown) => ShareHelpers.getRenderSlug(subject, { viewer, layout, id });

const photoBehind = ({ layout, photoId }: Shown) => (CardLayoutHelpers.isPhotoLayout(layout) ? photoId : undefined);

/** Returns a key for the card. The same layout with another photo counts as another card. */
const keyOf = (card: Shown) => `${slugOf(card)} ${photoBehind(card)}`;

const lacksPhoto = ({ layout, photo }: Shown) => CardLayoutHelpers.isPhotoLayout(layout) && photo !== 'there';

async function takePicture(
  { view, subject, layout, viewer }: Shown,
  last?: GallerySnapshot,
): Promise<GallerySnapshot | undefined> {
  try {
    const snapshot = await ShareHelpers.saveViewSnapshotToGallery(view, { width: SIDE, height: SIDE }, last);
    if (snapshot !== last) ShareHelpers.logShared('Photos', subject.section, layout, viewer);
    return snapshot;
  } catch (error) {
    console.log('The card was not saved to the gallery', error);
    ShareHelpers.logShareAttempt('Photos', layout, viewer.username);
  }
}

async function upload(file: string, card: Shown): Promise<Outcome<RenderUpload>> {
  const { subject, viewer, layout, id } = card;
  try {
    const value = await ShareHelpers.uploadScreenshot(file, subject, { viewer, layout, id });
    return value.shareUri ? { ok: true, value } : { ok: false, reason: 'lost' };
  } catch (error) {
    const words = error instanceof Error ? error.message : error;
    crashReporting.recordError(`Error uploading image: ${file} : ${words}`);
    return withFailureAlert({ ok: false, reason: 'lost' }, () => alert("We couldn't save your image\n", ` ${words}`));
  }
}

/** Turns the card into a picture in the gallery, a saved card with an address of its own and an item of the feed. */
export function useSharing(shown: Shown) {
  const latest = useRef(shown);
  latest.current = shown;
  const timers = useTimers();
  const write = useWriteRequest();
  const [sharing, setSharing] = useState(false);
  const [known, setKnown] = useState<{ card: string; results: Results }>();
  const results: Results = known?.card === keyOf(shown) ? known.results : {};
  const { snapshot, saved } = results;
  const feedItem = useStores(STORES, () => StatStore.getFeedItemByImage(saved?.renderId), [saved]);
  const pictures = useRef(0);

  /**
   * Ignores results for a card that is no longer visible, because another layout or photo was chosen before the response.
   */
  function note(card: string, news: Results) {
    if (keyOf(latest.current) === card)
      setKnown((before) => ({ card, results: { ...(before?.card === card && before.results), ...news } }));
  }

  function render() {
    const card = latest.current;
    const key = keyOf(card);
    note(key, { unsaved: undefined });
    const picture = ++pictures.current;
    const isLatest = () => picture === pictures.current;
    write.run<RenderUpload>(
      async () => {
        // The card may have changed since it was last shared, for example by a new label or more steps.
        const taken = await takePicture(card, snapshot);
        if (!taken) return unsentFailure(() => alert('There was a problem saving your image.'));
        if (taken !== snapshot && isLatest()) note(key, { snapshot: taken, saved: undefined });
        const outcome = await upload(taken.path, card);
        // The card may have been posted before the app started, or on another device. Fetching the feed finds that post, so
        // that the screen doesn't offer to post the card again.
        if (outcome.ok) await askForPosts();
        return outcome;
      },
      {
        key: `picture ${picture}`,
        onStored: (value) => isLatest() && note(key, { saved: value }),
        onFailed: () => isLatest() && note(key, { saved: undefined, unsaved: 'failed' }),
        alert: "We couldn't save your image",
      },
    );
  }

  const askForPosts = () => StatActionCreators.getFriendFeed(shown.viewer.username ?? '', true);

  // An effect takes the picture, because the card must first be rendered without its buttons.
  const [renders, setRenders] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each picture that is requested
  useEffect(() => {
    if (renders) timers.after(32, render);
  }, [renders]);

  function startPhotoRender(attempt: number) {
    if (latest.current.ready && !lacksPhoto(latest.current)) {
      setSharing(true);
      setRenders((count) => count + 1);
    } else if (attempt < MOST_ATTEMPTS) timers.after(200, () => startPhotoRender(attempt + 1));
    else {
      setSharing(false);
      alert('Still loading... please try again.');
    }
  }

  async function handleSharePress() {
    if (lacksPhoto(shown) && shown.photo === 'none') return alert('📷', ADD_A_PHOTO);
    if (!(await requestPhotoPermission())) return shown.onAccessMissing();
    timers.clear();
    timers.after(64, () => startPhotoRender(1));
  }

  function handleShareResetPress() {
    ShareHelpers.resetCacheForSlug(slugOf(shown));
    setKnown(undefined);
    startPhotoRender(1);
  }

  function handleStatDeletePress() {
    if (!saved?.renderId) return;
    const { renderId, renderSlug } = saved;
    const key = keyOf(shown);
    Haptics.l1();
    write.run(
      async () => {
        const outcome = await StatActionCreators.deleteRenderImage(renderId);
        // Runs even if the screen has been closed. Otherwise the next detail screen would offer the deleted card's URL.
        if (outcome.ok) ShareHelpers.resetCacheForSlug(renderSlug);
        return outcome;
      },
      {
        key: 'remove',
        onStored: () => note(key, { saved: undefined, unsaved: 'removed' }),
        // Despite the error, the card and its post may have been deleted.
        onFailed: askForPosts,
        alert: 'This card was not removed',
      },
    );
  }

  function handleFeedSharePress() {
    if (!saved) return;
    const { username: user, daysSinceSignup: days } = shown.viewer;
    const key = keyOf(shown);
    write.run(
      async () => {
        analytics.logEvent('Feed_publish', { user, days, from: 'share' });
        Haptics.l1();
        const outcome = await StatActionCreators.publishToFeed(saved.renderSlug, saved.renderId);
        // The saved card may have been deleted on another device. The next share then uploads it again.
        if (!outcome.ok && outcome.reason === 'refused') ShareHelpers.resetCacheForSlug(saved.renderSlug);
        return outcome;
      },
      {
        key: 'publish',
        onFailed: ({ reason }) => reason === 'refused' && note(key, { saved: undefined, unsaved: 'failed' }),
        alert: 'This card was not posted',
      },
    );
  }

  return {
    saved,
    unsaved: results.unsaved,
    rawImageUri: snapshot?.path,
    sharing,
    feedItem,
    publishing: write.isBusy('publish'),
    removing: write.isBusy('remove'),
    handleSharePress,
    handleShareClosePress: () => setSharing(false),
    handleShareResetPress,
    handleStatDeletePress,
    handleFeedSharePress,
    /** Discards the results of sharing the card. Call this when the user selects another card. */
    forget: useCallback(() => {
      timers.clear();
      setKnown(undefined);
    }, [timers]),
  };
}

export type Sharing = ReturnType<typeof useSharing>;
