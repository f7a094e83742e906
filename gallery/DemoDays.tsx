import { StyleSheet, View } from 'react-native';
import { DemoData } from '@/core/demo/DemoData';
import { Reports } from '@/features/day/entries/report';
import { alert } from '@/platform/alert';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const host = {
  viewer: DemoData.viewer,
  demo: true,
  showing: true,
  isFocused: true,
  handleDayPress: (section: string) => alert(`Opens ${section}`),
  triggerRefresh: () => {},
};

/**
 * The reports of yesterday and today with the demo's sample data. No screen of the app shows them. Today's data end at the
 * current time.
 */
export default function DemoDays({ light }: SectionProps) {
  return (
    <View style={styles.list}>
      {['simple', 'helix'].map((design) => (
        <Specimen key={design} name={`Canned days, ${design}`}>
          <View style={styles.screen}>
            <Reports {...host} light={light} color={light ? 'light' : 'dark'} design={design} />
          </View>
        </Specimen>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 28, marginHorizontal: -14 }, screen: { height: 1200 } });
