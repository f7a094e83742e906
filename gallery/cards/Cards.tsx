/*
 * Lets a tester pick a subject, flip switches and page through the layouts that the subject's card
 * offers. `Cards` holds the subject and the switches, so the switches survive a change of subject.
 * `Layouts` loads the props of the card once per subject, and lays the switches, the photo and the
 * chosen layout over them before it renders the card.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickedImage, StatPhoto } from '@/core/stats/records';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import { UserStore } from '@/core/user/UserStore';
import { CardComponent } from '@/features/cards/entries/card';
import { Button, Spinner } from '@/shared/ui';
import { cardSubjects, type SampleCard, sampleLayouts } from './sampleCards';

type Subject = keyof typeof cardSubjects;
const names = Object.keys(cardSubjects) as Subject[];
/**
 * These names are both the keys of the state below and props of the card, since the state is
 * spread over the card.
 */
const SWITCHES = ['sharing', 'satellite', 'rightSideMode'] as const;

/** Every card layout with the sample person's data, including those that no screen opens. */
export default function Cards() {
  const [subject, setSubject] = useState<Subject>('Day');
  const [switches, setSwitches] = useState({ sharing: false, satellite: false, rightSideMode: false });
  return (
    <>
      <View style={styles.choices}>
        {names.map((name) => (
          <Choice key={name} name={name} chosen={name === subject} onPress={() => setSubject(name)} />
        ))}
        {SWITCHES.map((name) => (
          <Choice
            key={name}
            name={name}
            chosen={switches[name]}
            onPress={() => setSwitches({ ...switches, [name]: !switches[name] })}
          />
        ))}
      </View>
      <Layouts key={subject} subject={subject} switches={switches} />
    </>
  );
}

/**
 * The parent gives this a new key for each subject, so the card, the chosen index and the photo
 * start afresh. Otherwise an index from one subject could point to an unrelated layout of the
 * next.
 */
function Layouts({ subject, switches }: { subject: Subject; switches: Partial<SampleCard> }) {
  const [card, setCard] = useState<SampleCard>();
  const [chosen, choose] = useState(0);
  const photo = usePhoto();
  useEffect(() => {
    const viewer = UserStore.getViewer();
    if (viewer) cardSubjects[subject](viewer).then(setCard);
  }, [subject]);
  // The spinner also stays when there is no viewer, because then nothing is loaded.
  if (!card) return <Spinner />;
  const choices = sampleLayouts(card);
  // This is undefined when the list is empty, or when the card asks for a layout that isn't listed
  // and `findIndex` gives -1. Then only the buttons are drawn.
  const choice = choices[chosen];
  // Later spreads win: a switch replaces the card's own value, and the layout and id of the choice
  // come last.
  return (
    <>
      <View style={styles.card}>
        {choice && (
          <CardComponent
            {...card}
            {...switches}
            {...photo}
            {...choice}
            onLayoutPress={(next) => choose(choices.findIndex(({ layout }) => layout === next))}
          />
        )}
      </View>
      <View style={styles.choices} testID="layouts">
        {choices.map(({ layout }, index) => (
          <Choice key={layout} name={layout} chosen={index === chosen} onPress={() => choose(index)} />
        ))}
      </View>
    </>
  );
}

/** Long enough for the local back end to find a photo's colours. */
const PROCESSING_MS = 2500;

function usePhoto() {
  const [image, setImage] = useState<StatPhoto>();
  const [uploadingPhoto, setUploading] = useState(false);
  // The order counts: the store only has the processed photo after the upload, the wait and the
  // new fetch. The card is told of an upload during all of these steps.
  async function handleImageTap(picked: PickedImage) {
    setUploading(true);
    await StatActionCreators.uploadCardBackgroundImage('gallery', picked);
    await new Promise((resolve) => setTimeout(resolve, PROCESSING_MS));
    await StatActionCreators.fetchStatForSlug('gallery');
    setImage(StatStore.getImageBySlug('gallery'));
    setUploading(false);
  }
  return { image, uploadingPhoto, handleImageTap };
}

const Choice = ({ name, chosen, onPress }: { name: string; chosen: boolean; onPress: () => void }) => (
  <Button label={name} small kind={chosen ? 'primary' : 'secondary'} onPress={onPress} />
);

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  card: { marginHorizontal: -14, alignItems: 'center' },
});
