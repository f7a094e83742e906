/*
 * Draws the map at the top of a visit's page, with a web page as the map and native texts layered
 * over it. It keeps no state: the title, the time line, the flag and the logo all follow from the
 * props at each render. The layers are written from back to front, so the gradients and texts
 * cover the web page. A press anywhere hands the visit to PlacesStore, which turns it into places
 * for the larger map.
 */
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  defineSheet,
  fill,
  ifSmall,
  regular,
  square,
  textSize,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { CategoryDot } from '../parts/CategoryIcon';
import { CountryFlag } from '../parts/CountryFlag';
import { MapLabel } from '../parts/MapLabel';
import { visitAndTravelSheet } from '../parts/visitAndTravelSheet';
import { visitNameOf } from './visitState';

interface Props {
  visit: Visit;
  /**
   * Becomes a segment of the web page's path, next to the visit's id.
   */
  username: string;
  /**
   * Only the first three are written under the title, in the order given. The rest are not
   * mentioned.
   */
  otherVisits: readonly Visit[];
  firstTime: boolean;
  /** Whether the map shows a label, which tells that a press opens a larger map, and the logo of the map's provider. */
  labelled: boolean;
  /**
   * Read only when `firstTime` is set, since the flag is not drawn otherwise.
   */
  countryCode?: string;
}

const when = (visit: Visit): string =>
  `${TextUtils.measureTimestamp(visit.endTime)} for ${TextUtils.durationFormat(TextUtils.getDuration(visit))}`;

/**
 * Picks a smaller size for a longer name, so that the title takes less room over the map. A name
 * of 10 characters gets the largest size, one of 11 to 25 the middle one, and one of 26 the
 * smallest. The words "You were at" are not counted.
 */
function titleSize({ length }: string) {
  if (length > 25) return ifSmall(textSize(12, 14), textSize(13, 15));
  return length > 10 ? ifSmall(textSize(15, 16), textSize(16, 18)) : ifSmall(textSize(18, 20), textSize(22, 26));
}

export function VisitMap({ visit, username, otherVisits, firstTime, labelled, countryCode }: Props) {
  const [shared, styles] = [useSheet(visitAndTravelSheet), useSheet(sheet)];
  const { push } = useNavigation();
  // Undefined also for a name of nothing but spaces. The title then becomes the question, and the
  // category dot is left out even if the visit has a category.
  const name = visitNameOf(visit);
  const category = visit.categories?.[0];
  const question = firstTime ? 'Where are you?' : 'Where were you?';

  function openMap() {
    const places = PlacesStore.getPlacesFromVisits([visit], true);
    // With no place to show, the press does nothing, so the larger map never opens empty.
    if (places.length) push('Map', { places, travels: [] });
  }

  return (
    <Touchable label="Open the map" pressedOpacity={0.7} onPress={openMap} style={[shared.map, styles.box]}>
      <Picture name="gradients/gradient_radial_dirty.png" tint="#356aa8" style={fill} />
      <View style={styles.page}>
        <AuthWebView
          url={ApiClient.getWebviewBase() + path`${username}/map_webview/visit/${visit.id}/?opacity=0.8`}
          startInLoadingState
        />
      </View>
      <Picture name="gradients/gradient_bottom.png" tint="#04101f" style={styles.shade} />
      {name && category?.iconPrefix ? (
        <CategoryDot size={38} prefix={category.iconPrefix} color={PlacesHelpers.getCategoryColor(category)} />
      ) : null}
      <View style={styles.texts}>
        <Text style={[styles.title, titleSize(name ?? '')]}>{name ? `You were at ${name}` : question}</Text>
        <Text style={styles.when}>{firstTime ? 'Choose your location from the list' : when(visit)}</Text>
        {otherVisits.slice(0, 3).map((other) => (
          <Text key={other.id} style={styles.other}>{`& ${when(other)}`}</Text>
        ))}
      </View>
      {firstTime && <CountryFlag code={countryCode} width={40} height={26} style={styles.flag} />}
      {labelled && (
        <>
          <MapLabel />
          <Picture name="logos/mapbox.png" style={styles.logo} />
        </>
      )}
    </Touchable>
  );
}

/**
 * The texts are anchored to the bottom, so extra lines grow upwards. Their right inset of 48
 * clears the logo, which takes up 14 + 22 = 36.
 */
const sheet = defineSheet(() => ({
  box: { height: getSizes().ipx ? 320 : 280, ...centred },
  page: { ...fill, opacity: 0.8 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 140 },
  texts: { position: 'absolute', left: 16, right: 48, bottom: 14, gap: 2 },
  title: textStyle(bold, 22),
  when: textStyle(regular, 14, '#c9e2f5'),
  other: textStyle(regular, 12, '#9dbdd6'),
  flag: { position: 'absolute', top: 14, right: 14 },
  logo: { ...square(22), borderRadius: 6, position: 'absolute', right: 14, bottom: 14 },
}));
