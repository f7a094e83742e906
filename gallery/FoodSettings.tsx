/*
 * Shows the sections for choosing how to track food, together with the guides to food and weight.
 * FoodSettings is controlled from here: its change handler writes the chosen value to local state,
 * which comes back to it as the current strategy. The other sections get a navigate function that
 * reports the route in an alert.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { FoodAnalyticsSections } from '@/shared/food';
import type { Navigation } from '@/shared/navigation';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const { DuzerConfirmation, FoodGuides, FoodMethods, FoodSettings, WeightGuides } = FoodAnalyticsSections;
/**
 * Further arguments are accepted to fit the Navigation type and then dropped, so the alert names
 * just the route.
 */
const navigate: Navigation['navigate'] = (route, ..._params) => alert(`Opens ${route}`);

export default function FoodSettingsSection({ light }: SectionProps) {
  // The choice lives in this component's state alone and is gone after unmounting. The handler
  // ignores the slug and the title, so the value of whichever attribute changes is stored as the
  // strategy.
  const [strategy, choose] = useState('');
  return (
    <View style={styles.list}>
      <Specimen name="FoodSettings">
        <FoodSettings foodTrackingStrategy={strategy} handleChangeAttribute={(_slug, _title, value) => choose(value)} />
      </Specimen>
      <Specimen name="FoodMethods">
        <FoodMethods navigate={navigate} viewer={UserStore.getViewer()} light={light} />
      </Specimen>
      <Specimen name="DuzerConfirmation">
        <DuzerConfirmation navigate={navigate} bright />
        <DuzerConfirmation navigate={navigate} small />
      </Specimen>
      <Specimen name="FoodGuides and WeightGuides">
        <FoodGuides navigate={navigate} />
        <WeightGuides navigate={navigate} />
      </Specimen>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 28, marginHorizontal: -10 } });
