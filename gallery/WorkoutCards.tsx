/*
 * Composes workout cards from the shared styles for the viewer's latest run. Three map layouts
 * come first, each a backdrop and an embedded map page with its own overlay: a bar with distance
 * and pace, plain text, or a dark information bar. Below them, TreatCard is repeated with rising
 * calories to bring out different counts and shapes. The map pages and overlay figures come from
 * the run, while the calories and place names are fixed.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { CardStyles as card, CardLayoutHelpers as Helpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { AuthWebView } from '@/shared/webview';
import { Specimen } from './Specimen';
import { TreatCard } from './TreatCard';
import { useLatestRun } from './useLatestRun';

/** Cards of a workout, put together from their styles as the screens do it. */
export default function WorkoutCards() {
  const viewer = UserStore.getViewer();
  const run = useLatestRun(viewer?.id ?? '');
  // Comes after the hook, so the hook still runs on every render; the lines below may rely on a
  // run being there.
  if (!run) return null;
  // Map layouts and treat kinds go through the same helper, which gets the viewer, the start time
  // and the run each time. Only the kind differs between the pages.
  const page = (kind: string) => Helpers.getWebViewUrl(kind, viewer, run.startTime, run);
  // Formatted once and used by both the second and the third layout, so they show the same text.
  const distance = TextUtils.formattedDistance(run.meters, true, viewer, 1, true);
  return (
    <View style={styles.list}>
      {(['sport_map1', 'sport_map2', 'sport_map3'] as const).map((layout) => (
        <Specimen key={layout} name={`${layout}: getSportBackdropStyle, getWebViewUrl`}>
          <View style={[card.container, styles.wide]}>
            <Picture
              name="gradients/gradient_radial_dirty.png"
              style={[card.backdrop, Helpers.getSportBackdropStyle(layout)]}
            />
            <View style={card.oversizeMap}>
              <AuthWebView url={page(layout)} startInLoadingState />
            </View>
            {layout === 'sport_map1' && <DistanceBar run={run} />}
            {layout === 'sport_map2' && (
              <>
                <Text style={[card.map2city, card.map2cityLeft]}>Green Lake Park</Text>
                <Text style={[card.map2distance, card.map2distanceLeft]}>Ran {distance}</Text>
              </>
            )}
            {layout === 'sport_map3' && <InfoBar distance={distance} run={run} />}
          </View>
        </Specimen>
      ))}
      <TreatCard kind="donut" calories={510} page={page('donut')} />
      <TreatCard kind="donut" calories={1100} page={page('donut')} />
      <TreatCard kind="cookie" calories={250} page={page('cookie')} />
      <TreatCard kind="cookie" calories={1200} page={page('cookie')} />
      <TreatCard kind="cookie" calories={1900} page={page('cookie')} />
      <TreatCard kind="pizza" calories={520} page={page('pizza')} />
      <TreatCard kind="pizza" calories={1600} page={page('pizza')} />
      <TreatCard kind="pizza" calories={2100} page={page('pizza')} />
    </View>
  );
}

/**
 * Shows distance and pace side by side. It reads the viewer from the store itself, because the
 * formatting helpers need one and only the run is passed in.
 */
function DistanceBar({ run }: { run: Sport }) {
  const viewer = UserStore.getViewer();
  // Each row is label, value and unit. The unit is drawn in a smaller block of its own, so a
  // trailing mi or km is cut from the distance: 5.2 mi becomes 5.2. The pattern is tied to the end
  // of the text and leaves anything else alone.
  const items = [
    ['RAN FOR', TextUtils.formattedDistance(run.meters, false, viewer).replace(/ (mi|km)$/, ''), 'miles'],
    ['PACE', TextUtils.formattedPace(run.meters, run.duration, 'quotes', viewer), TextUtils.runPaceUnits(viewer)],
  ];
  // Index 0 takes the distance style and index 1 the pace style, so the order of the rows matters.
  return (
    <View style={[card.lightBar, card.map1bar]}>
      {items.map(([label, value, unit], index) => (
        <View key={label} style={index ? card.map1pace : card.map1distance}>
          <View style={card.map1label}>
            <Text style={card.map1labeltext}>{label}</Text>
          </View>
          <View style={card.map1block}>
            <Text style={card.map1value}>{value}</Text>
            <Text style={card.map1unit}>{unit}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Takes the distance as finished text and formats only the time and date itself.
 */
function InfoBar({ distance, run }: { distance: string; run: Sport }) {
  // The date serves as the label of the last column, in the form JUN 6, with the place below it. A
  // run without a start time shows today's date instead.
  const items = [
    ['RAN', distance],
    ['TIME', TextUtils.durationFormat(run.duration, true)],
    [(run.startTime ?? now()).format('MMM D').toUpperCase(), 'Green Lake'],
  ];
  // The labels are the React keys, so the three have to stay different from one another.
  return (
    <View style={card.darkBar}>
      <View style={card.map3content}>
        {items.map(([label, value]) => (
          <View key={label}>
            <Text style={card.map3label}>{label}</Text>
            <Text style={card.map3text}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The gap separates the cards, and the negative margin lets each map card reach 14 points past its
 * parent on both sides.
 */
const styles = StyleSheet.create({ list: { gap: 24 }, wide: { marginHorizontal: -14 } });
