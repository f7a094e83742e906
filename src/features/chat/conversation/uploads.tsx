import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { useAnnouncement } from '@/platform/accessibility';
import { alert } from '@/platform/alert';
import { images } from '@/platform/images';
import { keepAwake } from '@/platform/keepAwake';
import { inBrowser } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { sendChatPhoto, sendChatVideo } from '@/shared/logging';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import type { People } from './people';

type Kind = 'Video' | 'Photo';
/** On iOS and Android "choosing" includes fetching and converting the file, which takes up to half a minute for a video. */
export type Stage = 'choosing' | 'started' | 'completed' | 'failed';

interface Upload {
  id: number;
  kind: Kind;
  stage: Stage;
}

const POSTED_SHOWS = 1800;
/** In milliseconds. For at most this long, an open picker keeps the device from locking itself. */
const LONGEST_CHOICE = 10 * 60_000;

const BANNERS: Record<Stage, { color: string; text: (kind: Kind) => string }> = {
  choosing: { color: '#a027fe', text: (kind) => `${kind} is being prepared...` },
  started: { color: '#a027fe', text: (kind) => `${kind} is uploading...` },
  completed: { color: '#54ab19', text: (kind) => `${kind} posted!` },
  failed: { color: '#b62756', text: () => 'Upload failed' },
};

async function mayPick(): Promise<boolean> {
  if (canPickPhotos(await permissions.check('photo'))) return true;
  alert(
    'Photo access needed',
    'The app needs camera roll access to let you choose a photo or video to upload. You can enable this in your phone settings.',
  );
  await permissions.request('photo');
  return false;
}

const pick = (kind: Kind) =>
  kind === 'Photo' ? images.pickPhoto({ maxSize: 1400, quality: 0.8 }) : images.pickVideo();

/** Uploads photos and videos to the chat. An upload continues when the chat is closed. */
export function useUploads({ ownerId, self, viewer }: People) {
  const { navigate } = useNavigation();
  const { run } = useWriteRequest();
  const timers = useTimers();
  const [uploads, setUploads] = useState<readonly Upload[]>([]);
  const count = useRef(0);

  async function upload(kind: Kind) {
    const id = count.current++;
    const hide = () => setUploads((all) => all.filter((other) => other.id !== id));
    const show = (stage: Stage) => {
      const isOver = (other: Upload) =>
        (other.stage === 'failed' && (stage === 'started' || stage === 'failed')) ||
        // A picker may never call back. Its banner is removed once the user has chosen another file of the same kind.
        (other.stage === 'choosing' && stage === 'started' && other.kind === kind && other.id < id);
      setUploads((all) => [...all.filter((other) => other.id !== id && !isOver(other)), { id, kind, stage }]);
    };
    const fail = (message?: string) => {
      show('failed');
      if (!timers.closed && kind === 'Video') alert('Video upload failed', message);
      // The chat is closed, so no banner can show the failure.
      if (timers.closed && UserStore.getViewer()?.id === viewer.id) alert(`${kind} upload failed`);
    };

    const choose = async () => {
      if (!(await mayPick())) return undefined;
      // A browser needs no "being prepared" banner, because it has the file at once. The banner could even stay forever: an
      // old browser never reports that the picker was cancelled.
      if (!inBrowser) show('choosing');
      // iOS stops converting the file when the device locks itself.
      const chosen = await pick(kind).finally(keepAwake(LONGEST_CHOICE));
      if (!chosen) hide();
      return chosen;
    };
    const file = await choose().catch(() => fail());
    // If another user has signed in meanwhile, the file must not be sent from their account.
    if (!file || UserStore.getViewer()?.id !== viewer.id) return;

    show('started');
    const send = kind === 'Photo' ? sendChatPhoto : sendChatVideo;
    const outcome = await run(() => send(ownerId, file.uri), {
      key: String(id),
      alert: false,
      onStored() {
        show('completed');
        alert(`${kind} uploaded!`);
        timers.after(POSTED_SHOWS, hide);
      },
    });
    if (!outcome?.ok) fail(outcome?.message);
  }

  function handleCameraStartPress() {
    const to = self ? 'to coach' : '';
    alert(
      'Send a photo',
      `Post a photo or video into the chat ${self ? 'to share with your coach' : 'to send to client'}`,
      [
        { text: `Upload photo ${to}`, onPress: () => upload('Photo') },
        { text: `Upload video ${to}`, onPress: () => upload('Video') },
        { text: 'Record photo or video', onPress: () => navigate('Camera', { chat: true, ownerId, doVideo: true }) },
        { text: 'Cancel', style: 'cancel' },
      ],
    );
  }

  const videoStage = (['started', 'choosing'] as const).find((wanted) =>
    uploads.some(({ kind, stage }) => kind === 'Video' && stage === wanted),
  );
  return { uploads, videoStage, handleCameraStartPress };
}

export function UploadBanners({ uploads }: { uploads: readonly Upload[] }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.banners}>
      {uploads.map((upload) => (
        <Banner key={upload.id} {...upload} />
      ))}
    </View>
  );
}

function Banner({ kind, stage }: Upload) {
  const styles = useSheet(sheet);
  const { color, text } = BANNERS[stage];
  // Not announced while the user is choosing, because the screen reader is then reading out the picker.
  useAnnouncement(stage !== 'choosing' && text(kind));
  return (
    <Text role="alert" style={[styles.banner, { backgroundColor: color }]}>
      {text(kind)}
    </Text>
  );
}

const sheet = defineSheet(({ text }) => ({
  banners: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  banner: { ...text.label, fontSize: 15, paddingVertical: 9, textAlign: 'center', color: '#fff' },
}));
