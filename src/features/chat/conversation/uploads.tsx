import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { images, type PickedFile } from '@/platform/images';
import { permissions } from '@/platform/permissions';
import { letsPickPhotos } from '@/platform/permissions/photos';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWrite } from '@/shared/hooks/useWrite';
import { sendChatPhoto, sendChatVideo } from '@/shared/logging';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import type { People } from './people';

type Kind = 'Video' | 'Photo';
type Stage = 'started' | 'completed' | 'failed';

interface Upload {
  id: number;
  kind: Kind;
  stage: Stage;
}

const POSTED_SHOWS = 1800;

const BANNERS: Record<Stage, { color: string; text: (kind: Kind) => string }> = {
  started: { color: '#a027fe', text: (kind) => `${kind} is uploading...` },
  completed: { color: '#54ab19', text: (kind) => `${kind} posted!` },
  failed: { color: '#b62756', text: () => 'Upload failed' },
};

async function pick(kind: Kind): Promise<PickedFile | undefined> {
  if (letsPickPhotos(await permissions.check('photo')))
    return kind === 'Photo' ? images.pickPhoto({ maxSize: 1400, quality: 0.8 }) : images.pickVideo();
  alert(
    'Photo access needed',
    'The app needs camera roll access to let you choose a photo or video to upload. You can enable this in your phone settings.',
  );
  await permissions.request('photo');
  return undefined;
}

/** Photos and videos on their way into the chat. An upload goes on when the chat is closed. */
export function useUploads({ ownerId, self, viewer }: People) {
  const { navigate } = useNavigation();
  const { run } = useWrite();
  const timers = useTimers();
  const [uploads, setUploads] = useState<readonly Upload[]>([]);
  const count = useRef(0);

  async function upload(kind: Kind) {
    const id = count.current++;
    const show = (stage: Stage) =>
      setUploads((all) => [
        ...all.filter((other) => other.id !== id && (stage === 'completed' || other.stage !== 'failed')),
        { id, kind, stage },
      ]);
    const file = await pick(kind).catch(() => show('failed'));
    if (!file) return;

    show('started');
    const send = kind === 'Photo' ? sendChatPhoto : sendChatVideo;
    const outcome = await run(() => send(ownerId, file.uri), {
      key: String(id),
      alert: false,
      onStored() {
        show('completed');
        alert(`${kind} uploaded!`);
        timers.after(POSTED_SHOWS, () => setUploads((all) => all.filter((other) => other.id !== id)));
      },
      onFailed({ message }) {
        show('failed');
        if (kind === 'Video') alert('Video upload failed', message);
      },
    });
    // The banner that would have said so has gone with the chat.
    if (timers.closed && !outcome?.ok && UserStore.getViewer()?.id === viewer.id) alert(`${kind} upload failed`);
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

  const videoUploading = uploads.some(({ kind, stage }) => kind === 'Video' && stage === 'started');
  return { uploads, videoUploading, handleCameraStartPress };
}

export function UploadBanners({ uploads }: { uploads: readonly Upload[] }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.banners}>
      {uploads.map(({ id, kind, stage }) => (
        <Text key={id} role="alert" style={[styles.banner, { backgroundColor: BANNERS[stage].color }]}>
          {BANNERS[stage].text(kind)}
        </Text>
      ))}
    </View>
  );
}

const sheet = defineSheet(({ text }) => ({
  banners: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  banner: { ...text.label, fontSize: 15, paddingVertical: 9, textAlign: 'center', color: '#fff' },
}));
