/*
 * Renders a run card and a button for each sharing helper, so that each can be tried by hand. The
 * card's ref is what the helpers capture or share, and the addresses they return are kept in state
 * for later presses. After a press, the result and the newest analytics event are printed below
 * the buttons. Nothing is drawn until a latest run is available.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { CardComponent } from '@/features/cards/entries/card';
import { analytics } from '@/platform/analytics';
import { RemoteImage } from '@/platform/RemoteImage';
import { CardStyles as card } from '@/shared/cards';
import { type CardShareState, type DetailParams, ShareHelpers } from '@/shared/share';
import { colors, fonts, lightColors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';
import { useLatestRun } from './useLatestRun';

/**
 * Used for both width and height, so the saved snapshot is square.
 */
const SIDE = 780;

export default function Sharing({ light }: SectionProps) {
  const viewer = UserStore.getViewer();
  const run = useLatestRun(viewer?.id ?? '');
  const view = useRef<View>(null);
  // Path of the last snapshot. While it is empty, the preview at the bottom stays hidden.
  const [picture, setPicture] = useState('');
  // Collects what finished actions returned: the saved image's address and the share address.
  const [shared, setShared] = useState<Partial<CardShareState>>({});
  const [said, say] = useState('Nothing yet');
  const ink = { color: (light ? lightColors : colors).text };
  const params: DetailParams = { section: 'sport', sportType: 'run', period: 'event', date: now(), item: run };
  // The collected addresses are spread last, so they win over the fields before them and reach the
  // next helper call.
  const state: CardShareState = { viewer, layout: 'sport_map2', sport: run, ...shared };

  // The keys do double duty as button labels and as the names by which press finds an action, so
  // adding an entry here is enough to get a button.
  const actions: Record<string, () => unknown> = {
    // The path goes to the preview and to uploadScreenshot, whereas savedPath goes into the shared
    // state.
    saveViewSnapshotToGallery: async () => {
      const { path, savedPath } = await ShareHelpers.saveViewSnapshotToGallery(view, { width: SIDE, height: SIDE });
      setPicture(path);
      setShared({ ...shared, savedImageUri: savedPath });
      return path;
    },
    // Sends the stored picture, not the view, so a snapshot has to be saved first.
    uploadScreenshot: async () => {
      const { shareUri } = await ShareHelpers.uploadScreenshot(picture, params, state);
      setShared({ ...shared, shareUri });
      return shareUri;
    },
    // This and the next three get the card's ref along with the present state, so a share address
    // from an earlier upload travels with them.
    shareViaSms: () => ShareHelpers.shareViaSms(view, params, state),
    shareViaEmail: () => ShareHelpers.shareViaEmail(view, params, state),
    shareOnTwitter: () => ShareHelpers.shareOnTwitter(view, params, state),
    shareOnInstagram: () => ShareHelpers.shareOnInstagram(view, params, state),
    inviteViaTwitter: () => ShareHelpers.inviteViaTwitter('gallery', viewer?.username ?? 'guest'),
  };
  const press = async (name: string) => {
    // Wrapping in a promise lets plain and async actions be awaited alike, and a rejection becomes
    // its text, which is then shown like any result.
    const result = await Promise.resolve(actions[name]?.()).catch(String);
    // Read only after the action has settled, so that an event logged during it is included. With
    // no events at all this is undefined and the second line of the message is left out.
    const event = analytics.latest().at(-1);
    say(`${name}: ${result}${event ? `\n${event.name} ${JSON.stringify(event.params)}` : ''}`);
  };

  // Has to stay below the hooks, since React needs them called in the same order on every render.
  if (!run) return null;
  return (
    <>
      <View style={styles.wide}>
        {viewer && (
          <CardComponent
            ref={view}
            viewer={viewer}
            layout="sport_map2"
            period="event"
            section="sport"
            sportType="run"
            item={run}
            date={run.startTime}
            city="Green Lake Park"
            sharing
          />
        )}
      </View>
      <View style={styles.buttons}>
        {Object.keys(actions).map((name) => (
          <Touchable key={name} label={name} style={styles.button} onPress={() => press(name)}>
            <Text style={styles.label}>{name}</Text>
          </Touchable>
        ))}
      </View>
      <Text style={[styles.said, ink]}>{ShareHelpers.buildCaption('', params, state)}</Text>
      <Text style={[styles.said, ink]}>{said}</Text>
      {picture !== '' && (
        <Specimen name="The picture that was taken">
          <RemoteImage source={{ uri: picture }} style={[card.container, styles.wide]} />
        </Specimen>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -14 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { borderRadius: 16, paddingHorizontal: 14, paddingVertical: 8, backgroundColor: '#0b6be3' },
  label: { fontFamily: fonts.bold, fontSize: 13, color: '#fff' },
  said: { fontFamily: fonts.regular, fontSize: 13 },
});
