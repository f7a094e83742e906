/*
 * Draws the box of one strength programme and reports what the user opens through `onOpen`; it
 * loads no page itself. The key of the programme drives everything: it picks the texts from
 * `PROGRAMS` and is built into picture names, page addresses and the workout keys. A caller with
 * an unchecked string can narrow it with `isStrengthProgram` first, because an unknown key would
 * fail when its texts are read.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, ifSmall, regular, square, textShadow, textStyle } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';

/**
 * The keys are also parts of file names, URLs and workout keys, so renaming one affects all of
 * these. `intro` and `workout` are the titles handed to `onOpen`.
 */
const PROGRAMS = {
  dumbbells: { name: 'Dumbbells', intro: 'Dumbbell Program · Intro', workout: 'Dumbbell Program' },
  bodyweight: { name: 'Bodyweight', intro: 'Bodyweight · Intro', workout: 'Bodyweight Program' },
  gym: { name: 'Gym Training', intro: 'Gym Strength · Intro', workout: 'Gym Program' },
} as const;
/**
 * Both the ground of a tile and the tint of its gradient, so that the picture fades into the tile
 * without a visible edge.
 */
const TILE = '#050a12';
/**
 * `as const` keeps the numbers as literal types, so names built from them can be checked as
 * literals too.
 */
const WORKOUTS = [1, 2, 3] as const;

export type StrengthProgram = keyof typeof PROGRAMS;

/**
 * Looks at own keys only: "toString" is refused, although the `in` operator would find it on the
 * prototype. Null and undefined give false.
 */
export const isStrengthProgram = (key: string | null | undefined): key is StrengthProgram =>
  typeof key === 'string' && Object.hasOwn(PROGRAMS, key);

/**
 * Turns "gym/2" into the base followed by `exercise/gym/2/` and the two query flags. No slash is
 * put between the base and `exercise`.
 */
const pageOf = (page: string) => `${ApiClient.getWebviewBase()}exercise/${page}/?in_app=true&embedded=true`;

interface Props {
  program: StrengthProgram;
  female?: boolean;
  /** The URL of a plan that a coach has written for the user. */
  workoutLink?: string;
  /** `workout` is passed only for the three workouts, as a key such as "gym_2". */
  onOpen: (url: string, title: string, workout?: string) => void;
  /** Shown under the workouts. */
  children?: ReactNode;
}

/** A strength programme with its introduction and its three workouts. Always dark. */
export function StrengthBox({ program, female, workoutLink, onOpen, children }: Props) {
  const styles = sheet();
  const { name, intro, workout } = PROGRAMS[program];
  // A missing `female` counts as false and selects the "m" pictures.
  const variant = female ? 'f' : 'm';
  // The dumbbell thumbnail has one file for both variants, while the others have a suffix, as in
  // `workouts/gym_thumbnail_f.jpg`. Backgrounds have the suffix for each programme.
  const thumbnail: PictureName =
    program === 'dumbbells' ? 'workouts/dumbbells_thumbnail.jpg' : `workouts/${program}_thumbnail_${variant}.jpg`;
  // The background comes first because later siblings are drawn over it. Pressing the second gym
  // tile passes the page for `gym/2`, the title "Gym Program 2" and the key "gym_2".
  return (
    <View style={styles.box}>
      <Picture name={`workouts/${program}_background_${variant}.jpg`} style={styles.background} />
      <View style={styles.header}>
        <Picture name={thumbnail} style={styles.thumbnail} />
        <View style={styles.titles}>
          <FittedText style={styles.name}>{name}</FittedText>
          <FittedText style={styles.kind}>Strength Program</FittedText>
        </View>
      </View>
      <View style={styles.row}>
        <Reading label="Read the Intro" onPress={() => onOpen(pageOf(program), intro)} />
        <Reading label="The Science" onPress={() => onOpen(pageOf('training'), 'The Science')} />
      </View>
      {workoutLink ? (
        <View style={styles.row}>
          <Reading label="Your Tailored Workout Plan" onPress={() => onOpen(workoutLink, 'Your Workout Plan')} />
        </View>
      ) : null}
      <View style={styles.row}>
        {WORKOUTS.map((n) => (
          <Touchable
            key={n}
            label={`Workout ${n}`}
            onPress={() => onOpen(pageOf(`${program}/${n}`), `${workout} ${n}`, `${program}_${n}`)}
            style={styles.tile}
          >
            <Picture name={`workouts/${program}_${n}.jpg`} style={styles.tilePicture} />
            <Picture name="gradients/gradient_bottom.png" tint={TILE} style={styles.tileShade} />
            <Text allowFontScaling={false} style={styles.tileWord}>
              WORKOUT
            </Text>
            <Text allowFontScaling={false} style={styles.tileNumber}>
              {n}
            </Text>
          </Touchable>
        ))}
      </View>
      {children}
    </View>
  );
}

/**
 * Has `flex: 1` through its style, so two in a row share the width and the tailored plan, alone in
 * its row, takes all of it.
 */
function Reading({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = sheet();
  return <Button small label={label} onPress={onPress} style={styles.reading} textStyle={styles.readingText} />;
}

/**
 * In a tile, the picture ends at 52 per cent of the height and the shade runs from 25 to 53 per
 * cent, so the shade just covers the picture's lower edge. Move both together, or a hard line
 * appears. The picture's negative top is cut off by the tile's `overflow`.
 */
const sheet = defineSheet(({ colors, text }) => ({
  box: { gap: 10, padding: ifSmall(12, 16), borderRadius: 24, overflow: 'hidden', backgroundColor: '#0b121c' },
  background: { ...fill, opacity: 0.45 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 4 },
  thumbnail: { ...square(ifSmall(64, 80)), borderRadius: 18 },
  titles: { flex: 1 },
  name: textStyle(bold, ifSmall(26, 32)),
  kind: textStyle(regular, ifSmall(22, 28), 'rgba(255,255,255,0.72)'),
  row: { flexDirection: 'row', gap: 10 },
  reading: { flex: 1, minHeight: 38, paddingHorizontal: 8, backgroundColor: 'rgba(3,8,16,0.6)' },
  readingText: { color: colors.text },
  tile: {
    flex: 1,
    height: ifSmall(138, 164),
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: TILE,
  },
  tilePicture: { ...fill, top: '-6%', bottom: '48%', opacity: 0.65 },
  tileShade: { ...fill, top: '25%', bottom: '47%' },
  tileWord: { ...text.overline, ...textShadow(0.8), color: colors.text },
  tileNumber: { ...textStyle(bold, ifSmall(52, 64), colors.text, ifSmall(58, 70)), ...textShadow(0.6) },
}));
