/*
 * Shows MeditationList in its across, breathwork, live, nested and plain forms. Two of the lists
 * receive sample listening counts and the others go without. Choosing something that navigates
 * brings up an alert with the route and its first parameter.
 */
import { StyleSheet, View } from 'react-native';
import { alert } from '@/platform/alert';
import { MeditationList } from '@/shared/meditation';
import type { Navigation } from '@/shared/navigation';
import { Specimen } from './Specimen';

/**
 * Just the first parameter is shown, as JSON. For a route without parameters, JSON.stringify
 * returns undefined, so the alert has a title and no message.
 */
const navigate: Navigation['navigate'] = (route, ...params) => alert(route, JSON.stringify(params[0]));
/**
 * Keyed by meditation slug, so an entry counts for a list only if the slug matches exactly.
 */
const listened = { countsBySlug: { gratitude2: 3, stress: 1, breathwork4: 12 } };

export default function Meditations() {
  return (
    <View style={styles.sections}>
      <Specimen name="MeditationList: across, breathwork, live">
        <View style={styles.cards}>
          <MeditationList across navigate={navigate} meditations={listened} />
          <MeditationList breathwork navigate={navigate} meditations={listened} />
          <MeditationList live navigate={navigate} />
        </View>
      </Specimen>
      <Specimen name="MeditationList: nested">
        <View style={styles.box}>
          <MeditationList across nested navigate={navigate} />
        </View>
      </Specimen>
      <Specimen name="MeditationList">
        <View style={styles.list}>
          <MeditationList navigate={navigate} />
        </View>
      </Specimen>
    </View>
  );
}

/**
 * The panel colours are fixed, since this section takes no light prop.
 */
const styles = StyleSheet.create({
  sections: { gap: 28 },
  cards: { gap: 14, marginHorizontal: -14 },
  box: { backgroundColor: '#171e30', borderRadius: 16, padding: 10 },
  list: { backgroundColor: '#171e30', borderRadius: 16, marginHorizontal: -6 },
});
