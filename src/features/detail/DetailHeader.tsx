/*
 * Renders the bar above a detail card: a back button, a heading derived from the subject, and the
 * controls that suit the current layout. It keeps no state of its own. The layout, the satellite
 * flag and the text side come in as props, and a press only calls back, so a switch changes its
 * look once the parent passes new props. Map variants are reached by computing the name of the
 * partner layout and handing it to the parent.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { isLayoutKey, type LayoutKey } from '@/features/cards/entries/layouts';
import { NBSP } from '@/features/cards/entries/words';
import { FittedText } from '@/platform/FittedText';
import { Haptics } from '@/platform/haptics';
import { CardLayoutHelpers } from '@/shared/cards';
import { bold, circle, defineSheet, ifSmall, textStyle, useSheet } from '@/shared/styling';
import { BackButton, Button, Touchable } from '@/shared/ui';
import type { DetailSubject } from './data/subject';

const { isEditable, isMapLayout, isPhotoLayout } = CardLayoutHelpers;
const { isTightenableLayout, isTightenedLayout, isZoomableLayout, isZoomedLayout } = CardLayoutHelpers;

const SPORTS = { run: 'Running', bike: 'Cycling', gym: 'Workout' };

/**
 * Gives the two heading lines in capitals. All periods are computed before one is picked, so no
 * entry may fail for a subject of another period. The defaults for `end`, `title` and `sportType`
 * ensure that.
 */
function headingOf({ period, section, date, end = date, title = '', sportType = 'gym' }: DetailSubject) {
  // The month is repeated only if it changes: November 3 to 9 gives "November 3–9", and October 26
  // to November 1 gives "October 26–November 1".
  const until = end.format(end.month() === date.month() ? 'D' : 'MMMM D');
  const [heading, subheading] = {
    day: [section === 'overview' ? date.format('dddd') : section, title],
    week: [title, `${date.format('MMMM D')}–${until}`],
    month: [date.format('MMMM YYYY'), 'MONTHLY REPORT'],
    year: [date.format('YYYY')],
    event: [SPORTS[sportType], `${date.format('dddd, MMMM D')}${NBSP}`],
  }[period];
  // A year has no second entry, so its subtitle is undefined and the header leaves that line out,
  // as it does for an empty title.
  return { title: heading?.toUpperCase(), subtitle: subheading?.toUpperCase() };
}

interface Props {
  subject: DetailSubject;
  layout: LayoutKey;
  /**
   * Matters only for Delete Photo, which is hidden while there is no photo to delete.
   */
  hasPhoto: boolean;
  satellite: boolean;
  rightSideMode: boolean;
  onLayoutPress: (layout: LayoutKey) => void;
  onSatelliteToggle: () => void;
  onSideToggle: () => void;
  onEdit: () => void;
  onDeletePhoto: () => void;
}

/**
 * `memo` compares props by identity, so the header skips a render only if the parent passes stable
 * callbacks and the same subject object.
 */
export const DetailHeader = memo(function DetailHeader(props: Props) {
  const { subject, layout, satellite, rightSideMode } = props;
  const { section, period, guest } = subject;
  const styles = useSheet(sheet);
  const { title, subtitle } = headingOf(subject);
  const [tightened, zoomed] = [isTightenedLayout(layout), isZoomedLayout(layout)];
  const editable = isEditable(layout, section === 'sport', guest?.id);

  /** Switches between a map and one of its variants. A variant's name is the map's name with a suffix. */
  function toggleVariant(ending: '_tighten' | '_global') {
    // From `map3`, the ending `_tighten` leads to `map3_tighten`, and from there back to `map3`. A
    // name that is no known layout is ignored, so the press then does nothing.
    const partner = layout.endsWith(ending) ? layout.replace(ending, '') : layout + ending;
    if (isLayoutKey(partner)) props.onLayoutPress(partner);
  }

  // Edit and Delete Photo exclude each other: an editable layout offers only Edit, even if it
  // shows a photo.
  return (
    <View style={styles.header}>
      <BackButton />
      <View style={styles.titles}>
        <FittedText role="heading" style={[styles.title, period !== 'day' && period !== 'year' && styles.smallerTitle]}>
          {title}
        </FittedText>
        {subtitle ? (
          <FittedText style={[styles.subtitle, period === 'event' && styles.smallerSubtitle]}>{subtitle}</FittedText>
        ) : null}
      </View>
      {isTightenableLayout(layout) && (
        <Toggle label="Zoom in" on={tightened} signs={['🔎', '❌']} onPress={() => toggleVariant('_tighten')} />
      )}
      {isZoomableLayout(layout) && (
        <Toggle label="Zoom out" on={zoomed} signs={['✈️', '❌']} onPress={() => toggleVariant('_global')} />
      )}
      {layout === 'sport_photo1' && (
        <Toggle label="Text on the right" on={rightSideMode} signs={['➡️', '⬅️']} onPress={props.onSideToggle} />
      )}
      {isMapLayout(layout) && (
        <Toggle label="Satellite map" on={satellite} signs={['🌎', '🗺']} onPress={props.onSatelliteToggle} />
      )}
      {editable && <Button label="Edit" small kind="secondary" onPress={props.onEdit} />}
      {!editable && isPhotoLayout(layout) && props.hasPhoto && (
        <Button label="Delete Photo" small kind="secondary" onPress={props.onDeletePhoto} />
      )}
    </View>
  );
});

interface ToggleProps {
  label: string;
  on: boolean;
  /**
   * The order matters, because the state picks the index: 0 for off, 1 for on.
   */
  signs: [off: string, on: string];
  onPress: () => void;
}

/**
 * The label stays the same in both states, and `aria-checked` tells them apart. That is why "Zoom
 * in" also names the switch that leaves the zoom.
 */
function Toggle({ label, on, signs, onPress }: ToggleProps) {
  const styles = useSheet(sheet);
  const handlePress = () => {
    Haptics.l1();
    onPress();
  };
  return (
    <Touchable label={label} role="switch" aria-checked={on} hitSlop={4} onPress={handlePress} style={styles.toggle}>
      <Text style={styles.sign}>{signs[on ? 1 : 0]}</Text>
    </Touchable>
  );
}

/**
 * The smaller variants hold only what differs. They must follow their base style in the style
 * array, because later entries win.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, height: ifSmall(52, 62), paddingHorizontal: 12 },
  titles: { flex: 1, marginLeft: 6 },
  title: { ...textStyle(bold, ifSmall(18, 21), colors.text), letterSpacing: 1 },
  smallerTitle: { fontSize: ifSmall(16, 18) },
  subtitle: text.overline,
  smallerSubtitle: { fontSize: 11, letterSpacing: 0.8 },
  toggle: { ...circle(36), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.panelSoft },
  sign: textStyle(bold, 16, colors.text, 22),
}));
