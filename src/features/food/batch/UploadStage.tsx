/*
 * Sends each photo as a food entry of its own and shows how it ended. An effect gives each upload
 * in sending a timer, and the outcome lands in results under the asset id. The marks on the
 * photos, the title, the two guards and the closing buttons all derive from results. Trying again
 * removes the failures from results and puts just those uploads into sending, which starts the
 * effect once more.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { unsentFailure } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { usePreventLeave } from '@/shared/hooks/usePreventLeave';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { storeFood } from '@/shared/logging';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle } from '@/shared/styling';
import { Button, Page, Spinner } from '@/shared/ui';
import { calculateMeal } from '../mealSlots';
import { PhotoMark } from './BatchVisitRow';

export interface BatchUpload {
  asset: PhotoAsset;
  caption: string;
  visitId: string;
}

interface Props {
  uploads: readonly BatchUpload[];
  /** The button that leads to earlier photos. */
  previous: { label: string; onPress: () => void };
}

/**
 * In milliseconds: the uploads start one after another at this interval. Resizing many photos at once would freeze the
 * screen.
 */
const PACE = 200;

const FAILED: [string, string] = [
  'Image upload failed',
  'Please try again later or verify you’re connected to the internet. Make sure you have selected the correct photo for the meal and that it wasn’t already uploaded.',
];

/**
 * A photo with a missing or zero creation time never reaches storeFood, because the time both
 * picks the meal and is stored with the food.
 */
function uploadAsset({ asset, caption, visitId }: BatchUpload) {
  if (!asset.creationTime)
    return unsentFailure(() =>
      alert(
        'Photo is missing timestamp to submit',
        'Please select a different photo, or contact support with details of what you were adding',
      ),
    );
  const time = DateTime.at(asset.creationTime);
  return storeFood({ ...calculateMeal('library', time), photo: asset.uri, caption, visitId, time });
}

export function UploadStage({ uploads, previous }: Props) {
  const styles = sheet();
  const { run, goBack } = useWriteRequest();
  /** For each photo whose upload has ended, whether it was stored. */
  const [results, setResults] = useState<Record<string, boolean | undefined>>({});
  /** All photos at first, then only those that are retried. */
  const [sending, setSending] = useState(uploads);

  // The timers are all set at once, so the sixth photo starts after 1000 ms whether or not earlier
  // ones have ended. Cleanup cancels uploads that have not started, but not a request under way.
  // run must keep its identity between renders, or the effect would send the whole of sending
  // again.
  useEffect(() => {
    const timers = sending.map((upload, index) =>
      setTimeout(async () => {
        const key = upload.asset.id;
        const outcome = await run(() => uploadAsset(upload), { key, alert: FAILED });
        setResults((all) => ({ ...all, [key]: outcome?.ok }));
      }, PACE * index),
    );
    return () => timers.forEach(clearTimeout);
  }, [sending, run]);

  const ended = Object.values(results);
  const completedCount = ended.filter(Boolean).length;
  // Relies on distinct asset ids, since two uploads with one id would share an entry and the count
  // would fall short. With five photos, four stored and one failed, finished is true and complete
  // is false, so Try Again appears.
  const finished = ended.length === uploads.length;
  const complete = completedCount === uploads.length;
  // Stays on after a failure, whereas the guard against leaving ends as soon as each upload has an
  // outcome.
  usePreventReload(!complete);
  usePreventLeave(!finished, () => alert('Please wait', 'Your photos are still being sent'));

  // Offered once finished, when no upload is left to write to results. With one failure among
  // five, results shrinks to four entries, which hides the panel, and the failed photo starts
  // without delay as index 0.
  function tryAgain() {
    setResults(Object.fromEntries(Object.entries(results).filter(([, stored]) => stored)));
    setSending(uploads.filter(({ asset: { id } }) => !results[id]));
  }
  return (
    <>
      <Page contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          {completedCount || finished ? `Saved ${completedCount} images` : 'Please wait, uploading...'}
        </Text>
        <View style={styles.gallery}>
          {uploads.map(({ asset: { id, uri } }) => (
            <View key={id} style={styles.photo}>
              <RemoteImage source={{ uri }} resizeMode="cover" style={[fill, !results[id] && styles.unsaved]} />
              {results[id] === undefined && <Spinner color="#fff" />}
              {results[id] === true && <PhotoMark saved />}
              {results[id] === false && (
                <Picture name="controls/alert.png" accessibilityLabel="Not saved" style={styles.failed} />
              )}
            </View>
          ))}
        </View>
      </Page>
      {finished && (
        <View style={styles.panel}>
          {!complete && <Button label="Try Again" onPress={tryAgain} />}
          <Button kind={complete ? 'primary' : 'secondary'} label="Done adding food" onPress={goBack} />
          <Button kind="secondary" {...previous} />
        </View>
      )}
    </>
  );
}

/**
 * At most four photos fit on a line: at a window width of 400 each is 90 wide, so four with their
 * gaps take 372 and a fifth would need 466.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { justifyContent: 'center', gap: 24, paddingVertical: 32 },
  title: { ...text.title, textAlign: 'center' },
  gallery: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
  photo: {
    width: 0.23 * getSizes().windowWidth - 2,
    aspectRatio: 0.8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
  },
  unsaved: { opacity: 0.4 },
  failed: iconStyle(30, colors.bad),
  panel: { gap: 10, padding: GUTTER, borderTopWidth: 1, borderColor: colors.hairline },
}));
