/*
 * Lets the user start an Apple Health upload and follows it to its end. The upload itself runs in
 * `useHealthUpload`; this screen passes on the chosen kind and draws what `progress` reports. Two
 * flags divide it into phases: the choice while `syncing` is false, the stages while it is true,
 * and the ending once `finished` is true as well. The route's parameters narrow the choice to one
 * kind of sync. A separate notice can appear below if the account has not been told of the sync.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AccountStore } from '@/core/accounts/AccountStore';
import { usePreventReload } from '@/platform/frame/preventReload';
import { healthUpload } from '@/platform/health/upload';
import { NotAvailableError } from '@/platform/nativeService';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Page, Screen, Touchable } from '@/shared/ui';
import { DataKindsRow, UploadStagePanel } from './uploadParts';
import { useHealthUpload } from './useHealthUpload';

/**
 * Shown only before the start, and only where the upload is available.
 */
const UPLOAD_NOTE =
  'This will start uploading data to Quorvel servers, so you will also be able to view your latest stats on the Quorvel website. The\u00a0sync may take a few minutes, and it may take a few hours for all your data to process &\u00a0start appearing\u00a0in\u00a0the\u00a0app.';

/** Uploads the phone's Apple Health data, and shows the progress of each stage. */
export default function HealthKitScreen({ navigation, from, onlyFull, onlyQuick, syncType }: ScreenProps<'Healthkit'>) {
  // The light styles are picked directly and must match `light` on the Screen below. `StartButton`
  // and `Ending` take theirs from `useSheet`.
  const styles = sheet(true);
  // Read once, on the first render, so that a change in the store doesn't swap the buttons or
  // their titles while the screen is open. Anything but "full" leaves the full sync on offer,
  // including "loading".
  const [fullOffered] = useState(() => AccountStore.getMaxHealthkitSync() !== 'full');
  // `connectAgain` is both the sign that the account still has to be told and the function that
  // tells it. While it is missing, the notice stays hidden.
  const { progress, start, connecting, connectAgain } = useHealthUpload(from);
  // `syncing` must stay true after the end, because the ending is shown only if both flags are
  // true.
  const { syncing, finished } = progress;
  // `healthUpload` can be missing altogether. That counts as unavailable too, and leaves just a
  // message and the Cancel button.
  const available = healthUpload?.available;
  // When the upload ends, this screen reports it to the back end. A reload of the app would prevent that.
  usePreventReload(syncing && !finished);
  // Serves both Cancel and Continue, so each returns to the screen that opened this one.
  const leave = () => navigation.goBack();

  // Without restrictions and before a full sync, "Quick Sync" and "Full Sync" both appear.
  // `onlyFull` leaves "Start Full Sync", and `onlyQuick` leaves "Quick Sync". Once a full sync is
  // known, there is nothing to tell apart, so the quick one is simply called "Start Health Sync".
  return (
    <Screen light>
      <Page padded contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          Apple Health Sync
        </Text>
        <DataKindsRow nutrient={syncType === 'nutrient'} totals={syncing ? progress.totals : undefined} />
        <View style={styles.middle}>
          {!syncing && (
            <>
              {!available && <Text style={styles.paragraph}>{new NotAvailableError('Apple Health sync').message}</Text>}
              {available && !onlyFull && (
                <StartButton
                  outlined
                  title={fullOffered ? 'Quick Sync' : 'Start Health Sync'}
                  subtitle="Loads last few weeks of data"
                  onPress={() => start('quick')}
                />
              )}
              {available && fullOffered && !onlyQuick && (
                <StartButton
                  title={`${onlyFull ? 'Start ' : ''}Full Sync`}
                  subtitle="Slower sync including old history"
                  onPress={() => start('full')}
                />
              )}
              <Button kind="plain" label="Cancel" onPress={leave} />
            </>
          )}
          {syncing && !finished && (
            <>
              <UploadStagePanel currently={progress.currently} />
              <Text style={styles.paragraph}>
                Please leave this screen open while syncing. This{'\u00a0'}may take a few minutes...
              </Text>
            </>
          )}
          {syncing && finished && <Ending complete={progress.failed.length === 0} onContinue={leave} />}
        </View>
        {connectAgain && (
          <View style={styles.untold}>
            <Text style={styles.untoldText}>Your account does not know of this sync yet.</Text>
            <Button small label="Send again" busy={connecting} onPress={connectAgain} />
          </View>
        )}
        {available && !syncing && <Text style={styles.note}>{UPLOAD_NOTE}</Text>}
      </Page>
    </Screen>
  );
}

interface StartProps {
  title: string;
  subtitle: string;
  /**
   * Draws the button as a border without a fill, which sets the quick sync apart from the full
   * one.
   */
  outlined?: boolean;
  onPress: () => void;
}

/**
 * Both looks have the same border, so they are equal in size. The colour for the filled look comes
 * last in each style array, because a later style overrides an earlier one.
 */
function StartButton({ title, subtitle, outlined, onPress }: StartProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={title} onPress={onPress} style={[styles.start, !outlined && styles.filled]}>
      <Text style={[styles.startTitle, !outlined && styles.onFilled]}>{title}</Text>
      <Text style={[styles.paragraph, !outlined && styles.onFilled]}>{subtitle}</Text>
    </Touchable>
  );
}

/**
 * A single failed stage is enough to make `complete` false, even if the others were sent. Both
 * outcomes offer only Continue: a new attempt begins by opening the screen again.
 */
function Ending({ complete, onContinue }: { complete: boolean; onContinue: () => void }) {
  const styles = useSheet(sheet);
  return (
    <>
      <View style={styles.ending}>
        <Picture
          name={complete ? 'sync/check.png' : 'controls/alert.png'}
          style={complete ? square(64) : styles.alert}
        />
        <Text role="heading" style={[styles.endTitle, complete && styles.complete]}>
          {complete ? 'Upload Complete!' : 'The upload did not finish'}
        </Text>
        <Text style={styles.paragraph}>
          {complete
            ? 'Your Apple Health stats are being processed! They should appear in the app within a few minutes, but sometimes it can take up to a\u00a0few\u00a0hours.'
            : 'Some of your Apple Health data could not be sent. Please check your connection and sync again later.'}
        </Text>
      </View>
      <Button label="Continue" onPress={onContinue} />
    </>
  );
}

/**
 * `middle` grows to fill the space between the title row and the notes, so its content stays
 * centred in a tall window. `ifSmall` takes the value for small screens first: the page's top
 * padding is 28 there and 72 elsewhere.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { paddingTop: ifSmall(28, 72), gap: ifSmall(14, 28) },
  title: { ...text.value, fontSize: 20, letterSpacing: 2.5, textAlign: 'center', textTransform: 'uppercase' },
  middle: { flexGrow: 1, justifyContent: 'center', gap: 14, paddingBottom: ifSmall(0, 40) },
  paragraph: { ...text.detail, textAlign: 'center' },
  note: { ...text.caption, textAlign: 'center', color: colors.textMuted },
  start: {
    alignItems: 'center',
    padding: ifSmall(12, 18),
    borderRadius: 22,
    borderWidth: 2,
    borderColor: colors.selected,
  },
  filled: { backgroundColor: colors.selected },
  startTitle: { ...text.value, fontSize: 21, color: colors.selected },
  onFilled: { color: colors.onSelected },
  ending: { alignItems: 'center', gap: 12, marginBottom: 14 },
  alert: iconStyle(56, colors.poor),
  endTitle: { ...text.title, textAlign: 'center' },
  complete: { color: '#15a437' },
  untold: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colors.badSoft,
  },
  untoldText: { ...text.detail, flex: 1, color: colors.text },
}));
