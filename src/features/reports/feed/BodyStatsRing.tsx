/*
 * Draws the body on its dial and places a tappable pod for each of the latest figures around it.
 * The `PODS` table describes how a pod reads its figure from the stats, formats it, decides on
 * visibility and warning colour, and what it opens. `BodyStatsRing` reads the figure and binds the
 * tap to the actions, and `StatPod` does the rest. A new figure therefore needs only a new entry
 * in the table, with a free place on the ring.
 */
import { Text, View, type ViewStyle } from 'react-native';
import type { LatestStats } from '@/core/feed/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import type { Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { bold, circle, defineSheet, fill, iconStyle, ifSmall, medium, paleBlue, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { FeedActions } from './useFeedActions';

interface Pod {
  /**
   * Also serves as the React key, so no two pods may share a title.
   */
  title: string;
  icon: PictureName;
  /**
   * Must be a six-digit hex colour, because `StatPod` appends an alpha of 55 for the disc's
   * border: '#6fb4ff' becomes '#6fb4ff55', which is one third opaque.
   */
  accent: string;
  /**
   * Relative to the box that holds the pods. Setting `right` instead of `left` also mirrors the
   * pod.
   */
  place: ViewStyle;
  figure: (stats: LatestStats) => number | null | undefined;
  /**
   * Called only with a figure other than 0, since `StatPod` shows `missing` in place of 0, null
   * and undefined.
   */
  format: (figure: number, viewer: Viewer) => string;
  missing: string;
  /** Whether the figure is missing or low, and therefore amber. */
  amber?: (figure: number | null | undefined) => boolean;
  /**
   * A pod without this function is shown whether or not its figure is known.
   */
  shown?: (figure: number | null | undefined, viewer: Viewer) => boolean;
  open: (actions: FeedActions) => void;
}

const percent = (figure: number) => `${Math.round(figure)}%`;
const duration = (seconds: number) => TextUtils.durationFormat(seconds, true);
/**
 * A figure of 0 counts as missing too, so a day without meditation or workouts turns amber.
 */
const isMissing: Pod['amber'] = (figure) => !figure;
/**
 * On iOS, a figure that is missing will arrive sooner or later, so its place is shown already. On other systems it may
 * never arrive, so it is shown only if it is known.
 */
const onIphoneOrKnown: Pod['shown'] = (figure) => isIos || Boolean(figure);
/**
 * The section is fixed when the table is built, while the actions are passed in only at the tap,
 * because they don't exist yet when the module loads.
 */
const analytics = (section: string, from?: string) => (actions: FeedActions) =>
  actions.handleAnalyticsPress(section, from);

/**
 * Evaluated once, at load, so the places chosen by `ifSmall` don't change afterwards.
 */
const PODS: readonly Pod[] = [
  {
    title: 'SLEEP',
    icon: 'icons/icon_sleep.png',
    accent: '#6fb4ff',
    place: { top: '20%', left: ifSmall('6%', '14%') },
    figure: ({ sleep }) => sleep,
    format: percent,
    missing: '0 min',
    // A missing figure counts as 0 and is amber. The comparison uses the unrounded figure, so 49.6
    // reads "50%" and is still amber.
    amber: (figure) => (figure ?? 0) < 50,
    shown: onIphoneOrKnown,
    open: analytics('sleep', 'algo'),
  },
  {
    title: 'MIND',
    icon: 'icons/icon_heart.png',
    accent: '#b99bff',
    place: { top: '40%', left: ifSmall<ViewStyle['left']>(4, '2%') },
    figure: ({ meditation }) => meditation,
    format: duration,
    missing: '0 min',
    amber: isMissing,
    open: analytics('meditation'),
  },
  {
    title: 'WEIGHT',
    icon: 'icons/icon_core.png',
    accent: '#ffab66',
    place: { top: '60%', left: ifSmall<ViewStyle['left']>(4, '2%') },
    // The figure stays in pounds here. The formatter below handles the viewer's unit.
    figure: ({ weight }) => weight?.pounds,
    format: (pounds, viewer) => TextUtils.getFormattedWeight(pounds, weighsInKilograms(viewer), 1, true),
    missing: 'Missing',
    amber: isMissing,
    // The weight is hidden only if the viewer asked for it. Without any display preferences it is
    // shown, even when it is missing.
    shown: (_, viewer) => !viewer.displayPreferences?.hideWeight,
    open: analytics('weight'),
  },
  {
    title: 'MOOD',
    icon: 'icons/icon_brain.png',
    accent: '#f5dc6b',
    place: { top: '20%', right: ifSmall('6%', '12%') },
    // A mood of null is treated as 0 by the check below and turns the title amber, unlike an
    // undefined one.
    figure: ({ mood }) => mood,
    format: percent,
    missing: 'Unknown',
    // An undefined mood means that the user has never measured it, which is no reason for a warning.
    amber: (figure) => figure !== undefined && (figure ?? 0) < 60,
    // The mood goes through its own handler instead of straight to analytics like the other pods.
    open: (actions) => actions.handleMoodPress(),
  },
  {
    title: 'ONLINE',
    icon: 'icons/icon_computer.png',
    accent: '#ff8a8f',
    place: { top: '40%', right: '2%' },
    figure: ({ computer }) => computer,
    format: duration,
    missing: '0 min',
    shown: onIphoneOrKnown,
    open: analytics('computer'),
  },
  {
    title: 'PLAY',
    icon: 'icons/icon_gym.png',
    accent: '#ff8a8f',
    place: { top: '60%', right: '2%' },
    figure: ({ workouts }) => workouts,
    format: duration,
    missing: '0 min',
    amber: isMissing,
    open: analytics('exercise'),
  },
  {
    title: 'STEPS',
    icon: 'icons/icon_steps.png',
    accent: '#6fe3a5',
    place: { top: '80%', left: ifSmall('65%', '68%') },
    figure: ({ steps }) => steps,
    // Wrapped so that only the number is passed on. Given directly, `numberFormat` would also
    // receive the viewer as its second argument.
    format: (steps) => TextUtils.numberFormat(steps),
    missing: 'Syncing...',
    shown: onIphoneOrKnown,
    open: analytics('steps'),
  },
];

interface Props {
  viewer: Viewer;
  /** If missing, no figures are shown around the body. */
  stats?: LatestStats;
  withBody: boolean;
  actions: FeedActions;
}

/** A body on a dial, with the latest figures around it. */
export function BodyStatsRing({ viewer, stats, withBody, actions }: Props) {
  const styles = sheet();
  // The body starts below the inset but keeps a minimum distance from the top: where `ifSmall`
  // gives 30, an inset of 47 puts it at 47 and an inset of 20 puts it at 30.
  const insets = useInsets();
  return (
    <View style={fill}>
      <Picture name="header/rings1.png" style={styles.rings} />
      <Picture name="gradients/gradient_bottom.png" style={styles.shade} />
      {withBody && (
        <Picture
          name={viewer.gender === 'female' ? 'header/body_f_small.png' : 'header/body_m_small.png'}
          style={[styles.body, { top: Math.max(insets.top, ifSmall(10, 30)) }]}
        />
      )}
      {stats && (
        <View style={styles.pods}>
          {PODS.map((pod) => (
            <StatPod
              key={pod.title}
              pod={pod}
              figure={pod.figure(stats)}
              viewer={viewer}
              onPress={() => pod.open(actions)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

function StatPod({
  pod,
  figure,
  viewer,
  onPress,
}: {
  pod: Pod;
  figure?: number | null;
  viewer: Viewer;
  onPress: () => void;
}) {
  const styles = sheet();
  // The pod decides on its own visibility, and the others don't move to fill the gap, because each
  // has a fixed place.
  if (pod.shown && !pod.shown(figure, viewer)) return null;
  // The same text is shown and used in the label, so the two can't disagree. Steps of 0 read
  // "Syncing...", not "0".
  const value = figure ? pod.format(figure, viewer) : pod.missing;
  // Pods on the right are mirrored, so that on both sides the icon is outside and the text next to the body.
  const mirrored = pod.place.right !== undefined;
  // `place` comes last in the styles, and with the absolute position of `pod` it puts the pod on
  // the ring.
  return (
    <Touchable
      label={`${pod.title} ${value}`}
      onPress={onPress}
      style={[styles.pod, mirrored && styles.mirrored, pod.place]}
    >
      <View style={[styles.disc, { borderColor: `${pod.accent}55` }]}>
        <Picture name={pod.icon} tint={pod.accent} style={styles.icon} />
      </View>
      <View style={mirrored && styles.mirroredTexts}>
        <Text allowFontScaling={false} style={[styles.title, pod.amber?.(figure) && styles.amber]}>
          {pod.title}
        </Text>
        <Text allowFontScaling={false} style={[styles.value, !figure && styles.missing]}>
          {value}
        </Text>
      </View>
    </Touchable>
  );
}

const sheet = defineSheet(({ colors }) => {
  // The larger text of a big phone applies only where `ifSmall` picks its second value, so the
  // title is then 12.5 instead of 11.
  const { bigPhone } = getSizes();
  return {
    rings: { position: 'absolute', top: '3%', left: '3%', right: '3%', bottom: '-15%', opacity: 0.3528 },
    shade: { ...fill, top: '60%', tintColor: '#061a36' },
    body: { ...fill, bottom: '-10%' },
    pods: { ...fill, top: ifSmall('2%', '3%'), bottom: 16 },
    pod: {
      position: 'absolute',
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 5,
    },
    mirrored: { flexDirection: 'row-reverse' },
    mirroredTexts: { alignItems: 'flex-end' },
    disc: {
      ...circle(ifSmall(26, 30)),
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      backgroundColor: 'rgba(6,16,32,0.75)',
    },
    icon: iconStyle(ifSmall(15, 18)),
    title: { ...textStyle(medium, ifSmall(10, bigPhone ? 12.5 : 11), colors.textSoft), letterSpacing: 1 },
    amber: { color: '#ffbd2f', textShadowColor: '#ff6427', textShadowRadius: 4 },
    value: textStyle(bold, ifSmall(13, bigPhone ? 15 : 14)),
    missing: { fontFamily: medium, color: paleBlue(0.72) },
  };
});
