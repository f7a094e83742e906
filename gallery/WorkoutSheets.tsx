/*
 * Draws five workout cards from figures written out here and from the shared card styles. Only the
 * web pages in three of them depend on stored data: the viewer and the viewer's latest run go into
 * each page's URL. The run is requested and watched by `useLatestRun`, so the component first
 * renders nothing and draws all the cards once a run is in the store. `Figure` draws the small
 * pairs of title and value, and takes its styles from a tuple that the caller picks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { CardStyles as card, CardLayoutHelpers as Helpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { AuthWebView } from '@/shared/webview';
import { Specimen } from './Specimen';
import { useLatestRun } from './useLatestRun';

/**
 * The order matters, because the list is cut after the third entry: distance, calories and heart
 * rate fill the main column, the rest the second. Titles serve as React keys, so they must differ.
 * The figures agree with each other and are repeated in the cards below: 5.2 miles at 9:14 a mile
 * is 5.2 × 554 s ≈ 2,881 s, or 48 min.
 */
const stats = [
  ['DISTANCE', '5.2 miles', card.statItemGreen],
  ['CALORIES BURNED', '612 cal', card.statItemRed],
  ['MAX HR', '171 bpm', card.statItemRed],
  ['TOTAL TIME', '48 min', card.statItemBlue],
  ['AVERAGE PACE', '9:14 min/mi', card.statItemBlue],
  ['ELEVATION GAIN', '312 ft', card.statItemPurple],
] as const;
/**
 * Each entry holds name, heart rates, time, percentage and background, and is taken apart by
 * position. The ranges join without gaps from 60 to 190, the times add up to the 48 min of the run
 * (4 + 22 + 16 + 5 + 1), and the percentages to 100. The word 'None' is also compared below to
 * pick the style of an empty duration, so it has to change in both places.
 */
const zones = [
  ['VO₂ Max', '171-190', 'None', '', card.zone1Background],
  ['Anaerobic', '152-170', '4 min', '9%', card.zone2Background],
  ['Stamina', '138-151', '22 min', '46%', card.zone3Background],
  ['Endurance', '121-137', '16 min', '33%', card.zone4Background],
  ['Warmup', '104-120', '5 min', '10%', card.zone5Background],
  ['Recovery', '60-103', '1 min', '2%', card.zone6Background],
] as const;
/**
 * A letter is both the React key and the file name of a cover: 'a' becomes `images/albums/a.jpg`
 * under the media host.
 */
const albums = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i'];

/** The figures of a workout, put together from the styles of its cards. */
export default function WorkoutSheets() {
  const viewer = UserStore.getViewer();
  // Hooks have to run in the same order on every render, so this one is called even without a
  // viewer, with an empty id, and stands before the early return.
  const run = useLatestRun(viewer?.id ?? '');
  // This only defines the function. It is called in the markup below, after the check for a run,
  // and asks for the time anew with each URL.
  const page = (kind: string) => Helpers.getWebViewUrl(kind, viewer, now(), run);
  // Even the cards that need no web page wait for the run. For a viewer without runs, the section
  // stays empty.
  if (!run) return null;
  // In the first card, the index picks the column's style: 0 is falsy and gets the main one. In
  // the elevation card, the 320 of the climb is written four times, for the picture, the number,
  // the building's name and its height. They must change together, or the sentence would compare
  // the climb with another building than the one shown.
  return (
    <>
      <Specimen name="sport_stats">
        <View style={[card.container, styles.wide, styles.dark]}>
          <View style={card.statsWrap}>
            <View style={card.statsTitle}>
              <Text style={card.statsTitleCity}>Seattle run</Text>
              <Text style={card.statsTitleDate}>SATURDAY, JUN 6 - 7:12 AM</Text>
            </View>
            <View style={card.statsDetails}>
              {[stats.slice(0, 3), stats.slice(3)].map((column, index) => (
                <View key={column[0]?.[0]} style={index ? card.statsColumn : card.statsMainDetails}>
                  {column.map(([title, value, color]) => (
                    <View key={title} style={card.statItem}>
                      <Text style={card.statItemTitle}>{title}</Text>
                      <Text style={[card.statItemValue, color]}>{value}</Text>
                    </View>
                  ))}
                </View>
              ))}
            </View>
            <View style={card.statsFooter}>
              <Text style={card.statsFooterText}>Made by Quorvel with data by Apple Health.</Text>
            </View>
          </View>
        </View>
      </Specimen>
      <Specimen name="sport_cardio">
        <View style={[card.container, styles.wide, styles.light]}>
          <Text style={card.heartlineTitle}>
            <Text style={card.bold}>HEARTBEATS</Text> PER MINUTE
          </Text>
          <View style={card.heartlineWebview}>
            <AuthWebView url={page('sport_cardio')} light />
          </View>
          <View style={card.heartHeader}>
            <Figure looks={headLooks} title="DISTANCE" value="5.2 miles" />
            <Figure looks={headLooks} title="TIME" value="48 min" />
            <Figure looks={headLooks} title="PACE" value="9:14" />
          </View>
          <View style={card.heartFooter}>
            <Figure looks={footLooks} title="CALORIES BURNED" value="612 cal" />
            <Figure looks={footLooks} title="MAX HEART RATE" value="171 bpm" />
          </View>
        </View>
      </Specimen>
      <Specimen name="sport_zones">
        <View style={[card.container, styles.wide, styles.light]}>
          <View style={card.heartZonesTitle}>
            <Picture name="icons/icon_heart.png" style={card.heartZonesIcon} />
            <View>
              <Text style={card.heartZonesTitleText}>
                <Text style={card.bold}>HEART RATE</Text> ZONES
              </Text>
              <Text style={card.heartZonesSubtitleText}>Ran 5.2 miles · 48 min</Text>
            </View>
          </View>
          <View style={card.heartZonesArea}>
            <View style={card.heartZonesAreaWebviewTaller}>
              <AuthWebView url={page('sport_zones')} light />
            </View>
          </View>
          <View style={card.rows}>
            {zones.map(([name, range, time, percent, color]) => (
              <View key={name} style={card.row}>
                <View style={[card.rowTitle, color]}>
                  <Text style={card.zoneNameText}>{name}</Text>
                  <Text style={card.zoneBpmText}>{range} bpm</Text>
                </View>
                <View style={card.rowContents}>
                  <Text style={[card.zoneDurationText, time === 'None' && card.zoneDurationTextEmpty]}>{time}</Text>
                  <Text style={card.zonePercentText}>{percent}</Text>
                </View>
              </View>
            ))}
          </View>
        </View>
      </Specimen>
      <Specimen name="sport_elevation: buildingImage, buildingName, buildingHeight">
        <View style={[card.container, styles.wide]}>
          <RemoteImage source={{ uri: Helpers.buildingImage(320) }} style={card.elevationImage} />
          <Picture name="gradients/gradient_bottom.png" style={card.bottomShadow} />
          <View style={card.elevationGraphTitleView}>
            <Text style={card.elevationGraphTitle}>ELEVATION</Text>
          </View>
          <View style={[card.elevationWebview, styles.graph]}>
            <AuthWebView url={page('elevation')} />
          </View>
          <View style={card.elevationDetails}>
            <View style={card.climbNumbers}>
              <Text style={card.elevationTitle}>TOTAL CLIMB</Text>
              <Text style={card.elevationNumber}>320 m</Text>
            </View>
            <Text style={card.climbComparisonText}>
              That’s taller than {Helpers.buildingName(320)}, which is{'\u00A0'}
              {Helpers.buildingHeight(Helpers.closestBuilding(320))} m.
            </Text>
          </View>
        </View>
      </Specimen>
      <Specimen name="Songs">
        <View style={[card.container, styles.wide, styles.dark]}>
          <View style={card.songsTitle}>
            <Text style={card.songRunTitleText}>RAN 5.2 MILES TO</Text>
            <Text style={card.songsTitleText}>14 songs</Text>
          </View>
          <View style={card.albumThumbs}>
            {albums.map((album) => (
              <View key={album} style={card.songMedium}>
                <RemoteImage
                  source={{ uri: `${settings.mediaHost}images/albums/${album}.jpg` }}
                  style={card.songImage}
                />
                <View style={card.songLabel}>
                  <Text style={card.songLabelText}>Slow Light</Text>
                </View>
              </View>
            ))}
          </View>
        </View>
      </Specimen>
    </>
  );
}

/**
 * `Figure` reads these by position: the box, then the title, then the value.
 */
const headLooks = [card.heartItem, card.heartItemTitle, card.heartItemValue] as const;
/**
 * Has to keep the same order and length as `headLooks`, whose type `Figure` asks for.
 */
const footLooks = [card.heartBottomItem, card.heartBottomTitle, card.heartBottomValue] as const;

/**
 * Taking the styles as one tuple lets the header and the footer of the heart card share this
 * markup.
 */
function Figure({ looks, title, value }: { looks: typeof headLooks; title: string; value: string }) {
  return (
    <View style={looks[0]}>
      <Text style={looks[1]}>{title}</Text>
      <Text style={looks[2]}>{value}</Text>
    </View>
  );
}

/**
 * The negative margin of `wide` offsets the padding of 14 that the gallery puts around a section,
 * so the two belong together.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -14 },
  dark: { backgroundColor: '#14222f' },
  light: { backgroundColor: '#e3eef2' },
  graph: { marginTop: 34 },
});
