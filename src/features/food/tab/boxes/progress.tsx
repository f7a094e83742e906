/*
 * Shows how far the user has come with food tracking, as rows of circles for days, guides and
 * targets. The history button and the onboarding box both build on the same circle, and both use
 * the same day row, which derives each day's state from its food and its unanalysed meals. Nothing
 * is stored here: presses go out through the links, and the circles change when new props arrive.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { SeenContent } from '@/shared/guides';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { FoodDay } from '../../foodDays';
import { type Attributes, hasReadGuide, unidentifiedMeals } from '../foodTabState';
import type { FoodTabLinks } from '../links';
import { BOX_MARGIN, FoodBox, FoodBoxHeader } from './FoodBox';

/**
 * The position in this list is the number shown in the circle, so 'protein' is 3. Each slug also
 * finds the guide's title, its read mark and the content to open.
 */
const GUIDES = ['tdee', 'processing', 'protein', 'hunger', 'fiber'];
/**
 * The keys are looked up in the user's attributes, so they must match the stored slugs. The values
 * serve as the labels of the circles.
 */
const TARGETS = {
  tdee: 'Energy expenditure',
  coach_calories: 'Calorie target',
  coach_protein: 'Protein target',
  coach_carbs: 'Carbohydrate target',
  coach_sugar: 'Sugar target',
};

interface CircleProps {
  /**
   * This goes to the Touchable and isn't drawn, so it has to describe the circle without help from
   * the sign.
   */
  label: string;
  /** The text in the circle until it is full. */
  sign: string;
  /**
   * This takes precedence over partial, because its style comes later in the list.
   */
  full: boolean;
  partial?: boolean;
  /**
   * Small circles show neither the check mark nor the sign, so colour alone tells their state.
   */
  small?: boolean;
  onPress: () => void;
}

/**
 * The touch area of a small circle grows only upwards and downwards, since its neighbours in the
 * row are close and sideways growth would overlap them.
 */
function Circle({ label, sign, full, partial, small, onPress }: CircleProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable
      label={label}
      hitSlop={small ? { top: 12, bottom: 12 } : 4}
      onPress={onPress}
      style={[styles.circle, small && styles.small, partial && styles.partial, full && styles.full]}
    >
      {full && !small && <Picture name="controls/check.png" style={styles.check} />}
      {!full && !small && <Text style={styles.sign}>{sign}</Text>}
    </Touchable>
  );
}

interface DayCirclesProps {
  /** The number of days to show, up to today. */
  count: number;
  /**
   * Days missing from this list still get a circle, but it looks like a day without food.
   */
  days: readonly FoodDay[];
  /** What counts as full: a day that has food, or one whose food is all analysed. */
  kind: 'photos' | 'analysis';
  small?: boolean;
  links: FoodTabLinks;
}

/**
 * Today is one of the days, so the range starts count - 1 days back. With a count of 5 on the
 * 15th, it starts on the 11th.
 */
function DayCircles({ count, days, kind, small, links }: DayCirclesProps) {
  return TextUtils.getDayRange(now().subtract(count - 1, 'days'), now()).map(({ date, moment }) => {
    const day = days.find((one) => one.date === date);
    // An absent day, absent items and an empty list all count as not logged.
    const logged = Boolean(day?.items?.length);
    // Passing a list of one day reuses the rule for unanalysed meals that the analysis box
    // follows. For 'photos' this stays false, so a logged day is full at once. For 'analysis' the
    // same day is only partial while one of its meals is waiting.
    const waiting = kind === 'analysis' && unidentifiedMeals(day ? [day] : []).length > 0;
    return (
      <Circle
        key={date}
        label={moment.format('dddd, MMMM D')}
        sign={moment.format('D')}
        full={logged && !waiting}
        partial={logged && waiting}
        small={small}
        onPress={() => links.day(moment)}
      />
    );
  });
}

/**
 * Streaks up to 3 get the general text, 4 to 42 show their number, and from 43 on the word
 * 'perfect' replaces it.
 */
const streakText = (streak: number): string =>
  streak > 3 ? `You are on a ${streak > 42 ? 'perfect' : streak} meal streak!` : 'See your history & insights';

interface HistoryProps {
  totalMeals: number;
  streak: number;
  days: readonly FoodDay[];
  links: FoodTabLinks;
}

/** Opens the history, or the settings while there is no history yet. */
export const HistoryButton = memo(function HistoryButton({ totalMeals, streak, days, links }: HistoryProps) {
  const styles = useSheet(sheet);
  // The history begins with the third meal. This one flag switches the title, the icon, the
  // destination and the row of days, so they can't disagree.
  const begun = totalMeals > 2;
  const title = begun ? 'Food History & Trends' : 'Set up your Food Tracker';
  return (
    <View style={styles.history}>
      <Touchable label={title} onPress={begun ? links.history : links.settings} style={styles.historyButton}>
        <Picture name={begun ? 'icons/icon_trend.png' : 'nav/settings_icon.png'} style={styles.historyIcon} />
        <View style={styles.grown}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>
            {begun ? streakText(streak) : 'How do you want to track and analyze your\u00a0meals in Quorvel?'}
          </Text>
        </View>
        <Picture name="arrows/arrow_right.png" style={styles.arrow} />
      </Touchable>
      {begun && (
        <View style={styles.historyDays}>
          <DayCircles small count={15} days={days} kind="analysis" links={links} />
        </View>
      )}
    </View>
  );
});

interface OnboardingProps {
  /**
   * A percentage from 0 to 100, used both as the width of the bar and as the value for screen
   * readers.
   */
  count: number;
  days: readonly FoodDay[];
  guidesRead: SeenContent;
  attributes: Attributes;
  tw: boolean;
  links: FoodTabLinks;
}

/**
 * The progress bar shows the count it is given, while the circles work out their own state from
 * the days, guides and attributes. Filling a circle doesn't move the bar by itself.
 */
export const OnboardingBox = memo(function OnboardingBox(props: OnboardingProps) {
  const { count, days, guidesRead, attributes, tw, links } = props;
  const styles = useSheet(sheet);
  return (
    <FoodBox>
      <FoodBoxHeader
        title="Getting Started"
        subtitle={
          'Track your food in Quorvel to start understanding and improving everything about\u00a0your nutrition'
        }
        icon="nav/settings_icon.png"
        tw={tw}
      />
      <View
        accessible
        role="progressbar"
        aria-label="Getting started"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={count}
        style={styles.track}
      >
        <View style={[styles.filled, { width: `${count}%` }]} />
      </View>
      <Step
        number="01"
        title="Read the guides"
        text="Read the guides to learn how to balance your meals and use food to reach your goals. Then practice these on your own, or start tracking food"
      >
        {GUIDES.map((slug, index) => {
          // A guide without a known title shows its slug, so the label and the page title are
          // never undefined.
          const title = TextUtils.getGuideInfo(slug) ?? slug;
          return (
            <Circle
              key={slug}
              label={`Guide: ${title}`}
              sign={`${index + 1}`}
              full={Boolean(hasReadGuide(guidesRead, slug))}
              onPress={() => links.content(TextUtils.getGuideInfo(slug, true), title)}
            />
          );
        })}
      </Step>
      <Step
        number="02"
        title="Add food photos"
        text="Take photos of your meals every day. Your phone’s memory is usually better than yours, so this will let you easily and accurately store your eating"
      >
        <DayCircles count={5} days={days} kind="photos" links={links} />
      </Step>
      <Step
        number="03"
        title="Review your meals"
        text="You can analyze your calories and macros yourself, or add some labels and let the nutrition team do the full analysis for you"
      >
        <DayCircles count={5} days={days} kind="analysis" links={links} />
      </Step>
      <Step
        number="04"
        title="Customize targets"
        text="Choose your targets for each nutrient, or talk to your coach for help in setting these"
      >
        {Object.entries(TARGETS).map(([slug, label]) => (
          <Circle key={slug} label={label} sign="+" full={Boolean(attributes[slug]?.value)} onPress={links.targets} />
        ))}
      </Step>
    </FoodBox>
  );
});

/**
 * The children are placed in a row between the title and the text. The outer view keeps the number
 * in a column of fixed width, which lines up the steps below each other.
 */
function Step({ number, title, text, children }: { number: string; title: string; text: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.step}>
      <Text style={styles.number}>{number}</Text>
      <View style={styles.grown}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.circles}>{children}</View>
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  );
}

/**
 * The entries small, partial and full are laid over circle. They replace only the size or the
 * colours, so the border width and the centring must stay in the base entry.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  grown: { flex: 1 },
  title: { ...text.label, fontSize: ifSmall(15, 17) },
  text: { ...text.caption, color: colors.textMuted },
  circles: { flexDirection: 'row', gap: 8, marginVertical: 8 },
  circle: {
    ...circle(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.hairline,
  },
  small: circle(ifSmall(13, 16)),
  partial: { borderColor: colors.selected, backgroundColor: colors.selectedSoft },
  full: { borderColor: colors.selected, backgroundColor: colors.selected },
  sign: { ...text.label, fontSize: 13, color: colors.textMuted },
  check: iconStyle(16, colors.onSelected),
  history: {
    marginHorizontal: BOX_MARGIN,
    marginTop: 16,
    borderRadius: 16,
    backgroundColor: pick('#0e1a28', colors.card),
  },
  historyButton: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16 },
  historyIcon: iconStyle(32, colors.selected),
  historyDays: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16, paddingBottom: 16 },
  arrow: iconStyle(18, colors.textQuiet),
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.hairline },
  filled: { height: 8, borderRadius: 4, backgroundColor: colors.selected },
  step: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  number: { ...text.value, width: 42, lineHeight: 24, textAlign: 'center', color: colors.textQuiet },
}));
