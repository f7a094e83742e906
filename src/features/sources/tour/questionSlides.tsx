/*
 * Draws the four question slides of the tour. They keep no answers of their own: the tour screen
 * passes in what is chosen, and each press goes back to it through a callback. The goal slide
 * moves on with the choice itself, whereas workouts and devices allow several choices and need a
 * Continue button. `SlideLayout` gives them all the same frame.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { COMMON_DEVICES, type MainGoal, TileGrid, WORKOUTS } from '@/shared/questionnaire';
import { centred, circle, defineSheet, GUTTER, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { BackButton, Button, Touchable } from '@/shared/ui';
import { ContinueButton, Hint, SlideLayout } from './slideParts';

/**
 * The keys are what gets stored and what selects the phrase on the last slide, so a label can
 * change freely but a key cannot. `small` shrinks an icon to 88% without changing the space it
 * takes, because a transform does not affect the layout.
 */
const GOALS: { key: MainGoal; label: string; icon: PictureName; small?: boolean }[] = [
  { key: 'bodyfat', label: 'Lose Bodyfat', icon: 'icons/icon_core.png' },
  { key: 'stronger', label: 'Gain Muscle', icon: 'icons/icon_weights.png' },
  { key: 'mind', label: 'Be Productive', icon: 'icons/icon_brain.png' },
  { key: 'healthy', label: 'Live Longer', icon: 'icons/icon_clock2.png', small: true },
];

export const GoalSlide = memo(function GoalSlide({ onChoose }: { onChoose: (goal: MainGoal) => void }) {
  const styles = useSheet(sheet);
  // The back button is positioned absolutely, so the padding that the tour puts around the
  // contents does not move it. The top inset is added by hand to keep it below the status bar.
  const { top } = useInsets();
  return (
    <>
      <SlideLayout icon="logo.png" title={'To get started, what’s your goal\u00a0right now?'}>
        <View style={styles.goals}>
          {GOALS.map(({ key, label, icon, small }) => (
            <Touchable key={key} label={label} onPress={() => onChoose(key)} style={styles.goal}>
              <Picture name={icon} style={[styles.goalIcon, small && styles.smallIcon]} />
              <Text style={styles.label}>{label}</Text>
            </Touchable>
          ))}
        </View>
      </SlideLayout>
      <BackButton style={[styles.back, { top: top + 12 }]} />
    </>
  );
});

/**
 * Shared by the two slides with tiles. `chosen` holds tile keys and belongs to the parent, so a
 * tile shows its tick only after `onToggle` has led to a new list.
 */
interface TilesProps {
  chosen: readonly string[];
  onToggle: (key: string) => void;
  onNext: () => void;
}

/**
 * Defined outside the component, so the tiles get the same objects on every render.
 */
const ON_BLUE = { tones: { chosen: '#fff' }, labelColors: { chosen: '#fff', other: 'rgba(255,255,255,0.85)' } };

/**
 * Continue works with nothing chosen too, and an empty list is a valid answer.
 */
export const WorkoutsSlide = memo(function WorkoutsSlide({ chosen, onToggle, onNext }: TilesProps) {
  return (
    <SlideLayout
      icon="icons/icon_weights.png"
      title={'What type of exercise do\u00a0you\u00a0like to\u00a0do?'}
      hint={WORKOUTS.hint}
      foot={<ContinueButton label="Continue" color="rgba(4,20,60,0.45)" onPress={onNext} />}
    >
      <TileGrid set={WORKOUTS} chosen={chosen} onToggle={onToggle} ringed {...ON_BLUE} />
    </SlideLayout>
  );
});

/**
 * The chosen tone is green here, since the dark ground of this slide leaves white for the labels.
 */
const ON_NAVY = { tones: { chosen: '#08ff54' }, labelColors: { chosen: '#eff7ff', other: '#788aa4' } };

export const DevicesSlide = memo(function DevicesSlide({ chosen, onToggle, onNext }: TilesProps) {
  const styles = useSheet(sheet);
  // Changes only the colour of the button and the advice. Without a device the button is fainter
  // but still works, because the phone alone is enough to get started.
  const some = chosen.length > 0;
  // The advice is left out on small phones to save height. Elsewhere its box has a minimum height
  // of 42, which steadies the layout when the text switches between the two sentences.
  return (
    <SlideLayout
      icon="icons/icon_heart.png"
      title={'What devices are you using\u00a0right now?'}
      hint={isIos ? COMMON_DEVICES.hint : undefined}
      foot={<ContinueButton label="Continue" color={some ? '#338eff' : 'rgba(0,0,0,0.12)'} onPress={onNext} />}
    >
      <TileGrid set={COMMON_DEVICES} chosen={chosen} onToggle={onToggle} ringed {...ON_NAVY} />
      {!smallPhone && (
        <View style={styles.advice}>
          <Hint
            text={
              some
                ? 'Adding accessories will make your Health\u00a0Score more accurate!'
                : 'If you don’t use any, that is fine. Get\u00a0started with just your phone!'
            }
          />
        </View>
      )}
    </SlideLayout>
  );
});

/**
 * Each text also serves as its React key, so no two may be equal.
 */
const BENEFITS = [
  'See when you stay at home or go out',
  'Log restaurants and other places you visit',
  'Get beautiful maps of your daily activities',
  'Review your patterns at the end of the year',
];

/**
 * `onSelect` carries no value, because the parent only ever turns the choice on. `onSkip` just
 * moves on and leaves `selected` as it was.
 */
interface PlacesProps {
  selected: boolean;
  onSelect: () => void;
  onSkip: () => void;
}

export const PlacesSlide = memo(function PlacesSlide({ selected, onSelect, onSkip }: PlacesProps) {
  const styles = useSheet(sheet);
  // The ring is always drawn and only the check inside it comes and goes, so the label beside it
  // does not shift. The parent waits a moment before moving on, which gives the check time to
  // show.
  const ring = (
    <View style={styles.ring}>{selected && <Picture name="controls/check.png" style={iconStyle(14)} />}</View>
  );
  return (
    <SlideLayout
      icon="icons/icon_plane.png"
      title="Places & Travels"
      foot={
        <>
          <Button
            role="checkbox"
            aria-checked={selected}
            label="I want to turn on Places tracking"
            icon={ring}
            onPress={onSelect}
            style={styles.select}
            textStyle={styles.label}
          />
          <Button
            kind="plain"
            label="Skip this step"
            icon="controls/close.png"
            onPress={onSkip}
            textStyle={styles.skip}
          />
        </>
      }
    >
      <View style={styles.maps}>
        <Picture name="tour/map_satellite.jpg" style={[styles.map, styles.upperMap]} />
        <Picture name="tour/map_dark.jpg" style={[styles.map, styles.lowerMap]} />
      </View>
      <View style={styles.benefits}>
        {BENEFITS.map((benefit) => (
          <Text key={benefit} style={styles.benefit}>{`•\u00a0${benefit}`}</Text>
        ))}
      </View>
    </SlideLayout>
  );
});

/**
 * Read once when the module loads, so a later change of the window's size has no effect here. The
 * components above may use these constants because they run only after the whole module has
 * loaded.
 */
const { smallPhone, windowHeight } = getSizes();
/**
 * A window 800 high gives maps of 184, and from about 870 the limit of 200 applies. The box in the
 * sheet is 1.6 by 1.32 times this size, so two maps in opposite corners overlap by 0.4 of their
 * width and 0.68 of their height, with the lower one on top.
 */
const MAP = Math.min(200, windowHeight * 0.23);

/**
 * The goals form two columns: three tiles at a basis of 40% would need 120% of the row, so the
 * third wraps, and growing lets each pair fill its row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  back: { position: 'absolute', left: GUTTER },
  goals: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12, marginBottom: ifSmall(8, 48) },
  goal: {
    ...centred,
    flexGrow: 1,
    flexBasis: '40%',
    gap: 14,
    height: ifSmall(118, 156),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.card,
  },
  goalIcon: iconStyle(ifSmall(42, 54), colors.selected),
  smallIcon: { transform: [{ scale: 0.88 }] },
  label: { ...text.label, fontSize: ifSmall(15, 17) },
  advice: { minHeight: 42, paddingHorizontal: 24 },
  maps: { alignSelf: 'center', width: MAP * 1.6, height: MAP * 1.32 },
  map: { ...square(MAP), position: 'absolute', borderRadius: 20, borderWidth: 1, borderColor: colors.hairline },
  upperMap: { top: 0, right: 0 },
  lowerMap: { bottom: 0, left: 0 },
  benefits: { alignSelf: 'center', gap: ifSmall(3, 8) },
  benefit: { ...text.body, fontSize: ifSmall(13, 16), lineHeight: ifSmall(17, 23), color: colors.textSoft },
  select: { minHeight: ifSmall(46, 56), paddingHorizontal: 12, borderRadius: 30, backgroundColor: '#0b6bd8' },
  ring: { ...centred, ...circle(22), borderWidth: 1.5, borderColor: '#fff' },
  skip: { fontSize: 15, color: colors.textMuted },
}));
