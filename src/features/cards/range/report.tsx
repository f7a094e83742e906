/*
 * Turns a card's data into short highlights and lays them out under the days, which the caller
 * draws through `children`. One function per topic returns a paragraph, or undefined if there is
 * too little to tell. Their order, steps, computer, places, is also their priority: places appear
 * only if one of the other two is missing. The topic of a paragraph then selects its icon and
 * styles.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import type { CardData } from '../CardProps';
import type { Card } from '../layoutGroup';
import { Backdrop } from '../parts/backgrounds';
import { pickByExceededThreshold } from '../parts/measures';
import { appName } from '../texts/apps';
import { focusPercent, formatCount, keepFirstWordsTogether, NBSP, placeNameOf } from '../texts/figures';
import { ReportCardStyles as styles } from './ReportCardStyles';

/**
 * Read once, when the module loads. On small phones the paragraphs below use shorter wording.
 */
const { smallPhone } = getSizes();

/**
 * `||` rather than `??`, so that an empty photo address also falls back to the viewer's
 * background.
 */
export const BestPhoto = ({ photos, viewer }: Card) => (
  <Backdrop uri={photos?.[0]?.mediumUrl || viewer.blurredBackground} blurred opacity={0.4} />
);

interface Paragraph {
  /**
   * Also the React key of the paragraph, so two paragraphs of one report must not share a topic.
   */
  topic: keyof typeof icons;
  header: string;
  text: string;
}

const icons = {
  steps: 'icons/icon_steps.png',
  online: 'icons/icon_computer.png',
  places: 'icons/icon_location_solid.png',
} as const satisfies Record<string, PictureName>;

function onSteps({ steps: { count = 0, average = 0 } = {} }: CardData): Paragraph | undefined {
  if (count <= 5000) return undefined;
  // An average that exceeds neither threshold, such as 1500, gives undefined, and the text then
  // starts with the recommendation to walk more.
  const praise = pickByExceededThreshold(average, [
    [6000, "Wow, you're crushing it! "],
    [2000, 'Keep up the good work! '],
  ]);
  return {
    topic: 'steps',
    header: `${formatCount(count)} steps total`,
    text: `${praise ?? 'Some more walking is recommended. '}That’s an average of ${TextUtils.stepCountFormat(average)} per${NBSP}day.`,
  };
}

function onComputer({ computer }: CardData): Paragraph | undefined {
  const { total = 0, productiveApps: [first, second, third] = [] } = computer ?? {};
  // 18,000 seconds are 5 hours. Three apps are required although the text names only two, because
  // "Mostly in" would mean little if there were no others.
  if (total <= 18_000 || !first || !second || !third) return undefined;
  const share = smallPhone ? '' : `${focusPercent(computer)}% of${NBSP}time was very productive.`;
  return {
    topic: 'online',
    header: `${TextUtils.durationFormat(total)} online`,
    text: `Mostly in ${appName(first)} & ${appName(second)}.${NBSP}${share}`,
  };
}

function onPlaces({ places = [] }: CardData): Paragraph | undefined {
  if (places.length < 2) return undefined;
  // Unidentified places have an empty name. They are dropped from the list of names below, but
  // still count in the header.
  const [first = '', second = '', third = ''] = places.slice(0, 3).map(placeNameOf);
  // The third name is added only if the second has fewer than 18 characters, to keep the text
  // short. `filter(Boolean)` removes the `false` that is left otherwise, along with empty names.
  const names = [first, keepFirstWordsTogether(second), second.length < 18 && keepFirstWordsTogether(third)].filter(
    Boolean,
  );
  // Each name brings its own comma, so "Home", "Cafe" and "Park" become "Spent most time at Home,
  // Cafe, Park, ...".
  return {
    topic: 'places',
    header: `Went to ${places.length} places`,
    text: `${smallPhone || third.length > 15 ? 'Most at ' : 'Spent most time at '}${names.map((name) => `${name}, `).join('')}...`,
  };
}

/** Returns two paragraphs at most, because the report has no room for more. */
export const paragraphsOf = (data: CardData): Paragraph[] =>
  [onSteps(data), onComputer(data), onPlaces(data)].filter((paragraph) => paragraph !== undefined).slice(0, 2);

interface Props {
  card: Card;
  title: string;
  /** Renders the days. `handleDayPress` opens a day. */
  children: (handleDayPress: (day: DateTime) => void) => ReactNode;
}

/** The first card of a week or a month: its days, and its highlights below them. */
export function Report({ card, title, children }: Props) {
  const { navigate } = useNavigation();
  // `end` can be missing, and the map button then does nothing when pressed. While `sharing` is
  // set, the button is left out of the card.
  const { date, end, period, sharing } = card;
  return (
    <View style={styles.report}>
      <View style={styles.weekTitle}>
        <View style={styles.weekTitleWrap}>
          <Text allowFontScaling={false} style={styles.weekTitleText}>
            {title}
          </Text>
        </View>
      </View>
      <View style={period === 'week' ? styles.weekReport : styles.monthReport}>
        {children((day) => navigate('Day', { date: day, from: `${period}Card` }))}
      </View>
      <View style={styles.weekStats}>
        {paragraphsOf(card).map(({ topic, header, text }) => (
          <View key={topic} style={styles.weekStat}>
            <View style={[styles.weekStatIcon, topic === 'online' && styles.weekStatIconGreen]}>
              <Picture
                name={icons[topic]}
                style={[styles.weekStatIconImage, topic === 'places' && styles.weekStatIconImageVisits]}
              />
            </View>
            <Text allowFontScaling={false} style={styles.weekStatHeader}>
              {header}
            </Text>
            <Text allowFontScaling={false} style={styles.weekStatParagraph}>
              {text}
            </Text>
          </View>
        ))}
      </View>
      {isIos && !sharing && (
        <Touchable
          label="Places Map"
          onPress={() => end && navigate('CitiesMap', { start: date, end })}
          style={styles.cornerMapButton}
        >
          <Text allowFontScaling={false} style={styles.cornerMapButtonText}>
            Places Map
          </Text>
        </Touchable>
      )}
    </View>
  );
}
