/*
 * Draws a single circle whose content depends on how far the user has come: a spinner while the
 * goal may still be loading, then an unfinished setup step, then the guide for the goal, and
 * finally a web view with a trend. The setup steps and the looks of the goals are tables at module
 * level, so the component only picks a row and hands its colours, texts and handler to the parts
 * of `BigCircle`. The order of the early returns matters, because each later branch relies on the
 * earlier ones having been ruled out.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import type { SeenContent } from '@/shared/guides';
import { bold, circle, defineSheet, ifSmall, textStyle, useSheet } from '@/shared/styling';
import { ageInYears } from '@/shared/ticking';
import { Spinner } from '@/shared/ui';
import { AuthWebView, trendAddress } from '@/shared/webview';
import {
  BigCircle,
  BLUE_CIRCLE_COLORS,
  CircleButton,
  type CircleColors,
  CircleLabel,
  CircleText,
  CircleTitle,
} from './BigCircle';
import type { ButtonHandlers } from './buttonHandlers';

/**
 * Of the four palettes declared here, only this one sets `ink`. It goes to the guide button and
 * colours the numbers of the read dots, which are white without it.
 */
const ORANGE: CircleColors = {
  title: '#dd8d11',
  button: ['#e7b918', '#c68413'],
  label: { backgroundColor: '#e5d1a0', color: '#5c3d05' },
  dot: '#c98c26',
  ink: '#241700',
};
const GREEN: CircleColors = {
  title: '#50ad46',
  button: ['#48b835', '#20822a'],
  label: { backgroundColor: 'rgba(170,200,160,0.35)' },
  dot: '#478a3a',
};
/**
 * Has no `dot`, and neither has `RED`. That is enough for a goal without a guide and for a setup
 * step, but a goal with a guide needs one to mark the parts that were read.
 */
const PINK: CircleColors = { title: '#af4e64', button: ['#e5546b', '#a73256'] };
const RED: CircleColors = { title: '#e31b2e', button: ['#eb244e', '#b21a0a'] };

/**
 * Shared by all four branches, so the circle keeps its size and position when its content changes.
 */
const PLACE = { size: 0.7, left: 0.15 };

interface SetupStep {
  /**
   * Returns true while the step is still to be done. The goal is a separate argument because it
   * does not come from the viewer.
   */
  missing: (viewer: Viewer, goal?: string) => boolean;
  colors: CircleColors;
  picture?: PictureName;
  label: string;
  title: string;
  subtitle: (viewer: Viewer) => string;
  button: string;
  /**
   * A key instead of a function, because the table is built once, before any handlers exist. Each
   * of these handlers works without arguments, so it can serve directly as `onPress`.
   */
  handler: 'handleGoalsPress' | 'handleAvatarPress' | 'handleAgePress' | 'handleUnverifiedPress';
}

/** The circle shows the first of these steps that is missing. */
const SETUP: readonly SetupStep[] = [
  {
    missing: (_, goal) => !goal,
    colors: { title: BLUE_CIRCLE_COLORS.title, button: BLUE_CIRCLE_COLORS.button },
    picture: 'goals/bodyfat.png',
    label: 'GETTING STARTED',
    title: 'Set your goal',
    subtitle: () => 'Set up your account to start seeing guides & insights here',
    button: 'Fill out your profile',
    handler: 'handleGoalsPress',
  },
  {
    missing: ({ photoUrl }) => !photoUrl,
    colors: BLUE_CIRCLE_COLORS,
    label: 'GETTING STARTED',
    title: 'Add your photo',
    subtitle: () => 'Upload your profile photo to personalize your account',
    button: 'Select Photo',
    handler: 'handleAvatarPress',
  },
  {
    missing: (viewer) => !ageInYears(viewer),
    colors: GREEN,
    label: 'ADD YOUR AGE',
    title: 'When were you born?',
    subtitle: () => 'This is used to track your aging and for estimating calorie burn',
    button: 'Enter your birthday',
    handler: 'handleAgePress',
  },
  {
    // Comes last, so the e-mail is mentioned only to a user who already has a goal, a photo and an
    // age.
    missing: ({ verified }) => !verified,
    colors: RED,
    label: 'FINISH SETUP',
    title: 'Email is unverified',
    subtitle: ({ email }) => `Click verification link sent to ${email ?? 'your email'} to finalize your account setup!`,
    button: 'Check your email',
    handler: 'handleUnverifiedPress',
  },
];

interface GoalLook {
  colors: CircleColors;
  picture: PictureName;
  /** `parts` are keys of the table of guides. */
  guide?: { title: string; parts: string[] };
  /**
   * Replaces the invitation to read the guide as soon as no part is left to read.
   */
  hint: string;
  /**
   * The query for the trend's web address, which is why even the flags are the strings 'true' and
   * 'false'.
   */
  trend: { type: string } & Record<string, string>;
}

/**
 * Numbers the parts from 1: `partsOf('bodyfat', 4)` gives bodyfat_1, bodyfat_2, bodyfat_3 and
 * bodyfat_4.
 */
const partsOf = (guide: string, count: number) => Array.from({ length: count }, (_, index) => `${guide}_${index + 1}`);
const trendOf = (type: string) => ({ type, thick: 'true', light: 'false', white: 'true' });

const GOALS = createLookupTable<GoalLook>({
  bodyfat: {
    colors: ORANGE,
    picture: 'goals/bodyfat.png',
    guide: { title: 'Bodyfat & Weight Loss', parts: partsOf('bodyfat', 4) },
    hint: 'Try checking your weight frequently to see accurate trends and smooth out fluctuations',
    trend: trendOf('weight'),
  },
  stronger: {
    colors: GREEN,
    picture: 'goals/weight2.png',
    guide: { title: 'Muscle & Strength Guide', parts: partsOf('muscle', 5) },
    hint: 'To build strength, keep a consistent workout routine with sufficient rest and protein',
    trend: trendOf('workouts'),
  },
  mind: {
    colors: PINK,
    picture: 'goals/brain2.png',
    hint: 'Your primary metric for mind and productivity will be your total mood score, which you should check daily for accurate data',
    trend: trendOf('mood'),
  },
  healthy: {
    colors: BLUE_CIRCLE_COLORS,
    picture: 'goals/dna.png',
    guide: { title: 'Longevity & Lifespan', parts: partsOf('longevity', 8) },
    hint: 'Your north star metric is the Health Score, which measures all your longevity correlations',
    trend: { type: 'healthscore', unlabeled: 'true', white: 'false', thick: 'true', light: 'false' },
  },
});

interface Props {
  /** Whether the goal may still be loading. A user who has a goal must not be asked to set one. */
  waiting: boolean;
  viewer: Viewer;
  goal?: string;
  guidesRead: SeenContent;
  handlers: ButtonHandlers;
}

/**
 * Guides the user through setting up the account, then through the goal's guide, and from then on shows the goal's trend.
 */
export const GoalCircle = memo(function GoalCircle({ waiting, viewer, goal, guidesRead, handlers }: Props) {
  // Must stay above the early returns, since hooks have to run in the same order on every render.
  const styles = useSheet(sheet);
  if (waiting)
    return (
      <BigCircle {...PLACE} label="Your goal">
        <Spinner />
      </BigCircle>
    );

  // With a goal, a photo and an age of 30 but no verified e-mail, the first three checks return
  // false and the fourth picks the red step.
  const step = SETUP.find(({ missing }) => missing(viewer, goal));
  if (step)
    return (
      <BigCircle {...PLACE} label={step.title} picture={step.picture} onPress={handlers[step.handler]}>
        <Heading label={step.label} title={step.title} colors={step.colors} />
        <CircleText text={step.subtitle(viewer)} />
        <CircleButton text={step.button} colors={step.colors.button} />
      </BigCircle>
    );

  const look = GOALS.get(goal);
  // A goal that is not in the table still gets a circle, in blue and with neither picture nor
  // guide.
  const { colors = BLUE_CIRCLE_COLORS, picture, guide } = look ?? {};
  const title = TextUtils.xGoalText(goal);
  // `guidesRead` is keyed by what `getGuideInfo` returns, not by the part's own key. Only the
  // presence of the key counts, not its value.
  const isRead = (part: string) => Object.hasOwn(guidesRead, TextUtils.getGuideInfo(part) ?? '');
  // The first gap, not the part after the last one read: with parts 1 and 3 read, this is part 2.
  // It is undefined when all parts are read and also when there is no guide.
  const next = guide?.parts.find((part) => !isRead(part));
  // Covers a finished guide as well as a goal without one, such as `mind`. The check of `look`
  // keeps out unlisted goals, which have no hint or trend to show.
  if (look && !next)
    return (
      <BigCircle {...PLACE} label={title} picture={picture}>
        <Heading label="USING QUORVEL TO" title={title} colors={colors} />
        <CircleText text={look.hint} />
        <View style={styles.trend}>
          <AuthWebView
            url={trendAddress({ username: viewer.username, days: 30, query: look.trend })}
            startInLoadingState
            light
          />
        </View>
      </BigCircle>
    );

  // Left over are goals with an unread part and unlisted goals. The latter get no `onPress`,
  // button or dots.
  return (
    <BigCircle
      {...PLACE}
      label={title}
      picture={picture}
      onPress={guide && next ? () => handlers.handleGuidePress(next, guide.title) : undefined}
    >
      <Heading label="HOW TO USE SCIENCE TO" title={title} colors={colors} />
      <CircleText text={`Use the app to ${TextUtils.xGoalText(goal, true).toLowerCase()}`} />
      {guide && (
        <>
          <CircleButton text="Read the Guide" colors={colors.button} ink={colors.ink} />
          <View style={styles.dots}>
            {guide.parts.map((part, index) => (
              <Text
                key={part}
                role="img"
                allowFontScaling={false}
                accessibilityLabel={`Part ${index + 1}, ${isRead(part) ? 'read' : 'unread'}`}
                style={[
                  styles.dot,
                  guide.parts.length > 5 && styles.dotSmall,
                  isRead(part) && { backgroundColor: colors.dot, color: colors.ink ?? '#fff' },
                ]}
              >
                {index + 1}
              </Text>
            ))}
          </View>
        </>
      )}
    </BigCircle>
  );
});

function Heading({ label, title, colors }: { label: string; title: string; colors: CircleColors }) {
  return (
    <>
      <CircleLabel text={label} colors={colors.label} />
      <CircleTitle text={title} color={colors.title} />
    </>
  );
}

const sheet = defineSheet(({ colors }) => {
  // The text scales with the dot: a size of 20 gives 0.55 * 20 = 11. `dotSmall` is applied after
  // `dot` and overrides only what this helper sets, so clipping, alignment and background remain.
  // The 8 longevity parts use it, the 5 muscle parts do not.
  const dot = (size: number) => ({ ...circle(size), ...textStyle(bold, 0.55 * size, colors.textMuted, size) });
  return {
    trend: { width: '80%', height: ifSmall(56, 80), marginTop: -4, marginBottom: -22 },
    dots: { flexDirection: 'row', gap: 4, marginBottom: -12 },
    dot: { ...dot(ifSmall(17, 20)), overflow: 'hidden', textAlign: 'center', backgroundColor: colors.hairline },
    dotSmall: dot(ifSmall(12, 15)),
  };
});
