/*
 * Draws the round tiles of a feed: a mood circle, a meditation circle, three entrances to learning
 * areas, and a friends circle that can be followed by a team circle. Data comes in through props
 * and presses go out through callbacks, so nothing here keeps state. The two rows take their
 * callbacks from one shared handlers object and leave the drawing of the large circles to
 * BigCircle. The two small circles are drawn directly and position themselves over their parent.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { CompanyRecord } from '@/core/company/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  ifSmall,
  medium,
  paleBlue,
  textShadow,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { FeaturedMeditation, FeedLeaderboardEntry } from '../cards/records';
import { BigCircle, CIRCLE_ROW_WIDTH, CircleButton, CircleLabel, CircleText, CircleTitle } from './BigCircle';
import type { ButtonHandlers } from './buttonHandlers';

export function MoodCircle({ mood, onPress }: { mood?: number; onPress: () => void }) {
  const styles = useSheet(sheet);
  // A missing mood and a mood of 0 both become '?', because 0 is falsy. Otherwise 6.6 becomes 7.
  // The same value goes into the spoken label and the visible text, so the two can't differ.
  const value = mood ? Math.round(mood) : '?';
  return (
    <Touchable label={`Mood ${value}`} pressedOpacity={0.88} onPress={() => onPress()} style={styles.mood}>
      <Text allowFontScaling={false} style={styles.moodLabel}>
        MOOD
      </Text>
      <Text allowFontScaling={false} style={styles.moodValue}>
        {value}
      </Text>
      <Picture name="goals/brain2.png" style={styles.brain} />
    </Touchable>
  );
}

interface MeditationProps {
  meditation: FeaturedMeditation;
  onPress: (meditation: FeaturedMeditation) => void;
}

/**
 * The title may be missing. The label then falls back to the bare word, since the template would
 * otherwise read "Meditation: undefined", and the visible title stays empty. The picture depends
 * on the id alone, and onPress gets the whole record back.
 */
export function MeditationCircle({ meditation, onPress }: MeditationProps) {
  const styles = useSheet(sheet);
  const { title, meditationId } = meditation;
  return (
    <Touchable
      label={title ? `Meditation: ${title}` : 'Meditation'}
      pressedOpacity={0.88}
      onPress={() => onPress(meditation)}
      style={styles.meditation}
    >
      <RemoteImage
        source={{ uri: TextUtils.getMeditationThumbUrl(meditationId) }}
        resizeMode="cover"
        style={styles.thumbnail}
      />
      <Text numberOfLines={2} allowFontScaling={false} style={styles.meditationTitle}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * With `as const`, each handler stays a literal name instead of a plain string, so TypeScript can
 * check that `handlers[handler]` exists on ButtonHandlers. The title is also the React key and so
 * has to be unique in the list. `place` is spread into BigCircle as props, and an entry without
 * `rise` leaves that prop unset.
 */
const ENTRANCES = [
  {
    emoji: '📚',
    label: 'SCIENCE GUIDES',
    title: 'Guides',
    button: 'Read the Guides',
    handler: 'handleGuidesPress',
    place: { size: 0.58, left: 0.04 },
  },
  {
    emoji: '🎒',
    label: 'HEALTH ACADEMY',
    title: 'Insights',
    button: 'Start the Academy',
    handler: 'handleAcademyPress',
    place: { size: 0.75, left: 0.35, rise: -0.02 },
  },
  {
    emoji: '🧪',
    label: 'HEALTH LABS',
    title: 'Habits',
    button: 'Browse the Labs',
    handler: 'handleLabsPress',
    place: { size: 0.72, left: 0.02, rise: 0.04 },
  },
] as const;

/**
 * Returns a bare array, so the circles become direct children of whatever contains the row. The
 * memo compares `handlers` by identity: a caller that builds a new object on each render makes the
 * row render each time too.
 */
export const GuidesRow = memo(function GuidesRow({ handlers }: { handlers: ButtonHandlers }) {
  return ENTRANCES.map(({ emoji, label, title, button, handler, place }) => (
    <BigCircle key={title} {...place} label={button} emoji={emoji} onPress={handlers[handler]}>
      <CircleLabel text={label} />
      <CircleTitle text={title} />
      <CircleButton text={button} />
    </BigCircle>
  ));
});

/**
 * The leaderboard can contain the viewer's own entry, marked `self`. A company that is null,
 * undefined or without an id leaves the team circle out.
 */
interface FriendsProps {
  leaderboard: FeedLeaderboardEntry[];
  company?: CompanyRecord | null;
  handlers: ButtonHandlers;
}

export const FriendsRow = memo(function FriendsRow({ leaderboard, company, handlers }: FriendsProps) {
  const styles = useSheet(sheet);
  const button = leaderboard.length ? 'See your Friends' : 'Invite your friends';
  // The cut to 12 comes before the viewer is removed. A viewer in third place leaves 11 photos,
  // while one in twentieth place leaves 12. More than 4 photos switch to the smaller pair of
  // sizes, 22 and 28 instead of 32 and 40. The photos need more than 2 leaderboard entries; below
  // that an explanatory text takes their place.
  const friends = leaderboard.slice(0, 12).filter(({ self }) => !self);
  return (
    <>
      <BigCircle
        size={0.66}
        left={0.3}
        rise={-0.12}
        label={button}
        picture="goals/trophy3.png"
        onPress={handlers.handleFriendsPress}
      >
        <CircleLabel text="COMMUNITY" />
        <CircleTitle text="Your Friends" />
        {leaderboard.length > 2 ? (
          <View style={styles.friends}>
            {friends.map(({ id, person }) => (
              <FallbackImage
                key={person?.id ?? id}
                source={{ uri: person?.photoUrl }}
                style={circle(friends.length > 4 ? ifSmall(22, 28) : ifSmall(32, 40))}
              />
            ))}
          </View>
        ) : (
          <CircleText text="Motivate yourself and the people you care about with leaderboards and weekly health competitions" />
        )}
        <CircleButton text={button} />
      </BigCircle>
      {company?.id ? (
        <BigCircle size={0.72} left={0.04} label="Team Dashboard" emoji="🏢" onPress={handlers.handleTeamPress}>
          <CircleLabel text={company.name || 'COLLABORATE'} />
          <CircleTitle text="Your Team" />
          <CircleText text="See the leaderboard with your coworkers and friends" />
          <CircleButton text="Team Dashboard" />
        </BigCircle>
      ) : null}
    </>
  );
});

const sheet = defineSheet(({ colors, text, pick }) => {
  // The first variant goes with the dark background and adds a 1px pale ring, because a black
  // shadow alone hardly stands out there.
  const lifted = pick(`0 0 0 1px ${paleBlue(0.2)}, 0 8px 20px rgba(0,0,0,0.45)`, '0 8px 20px rgba(40,55,85,0.22)');
  // Both small circles are absolutely positioned and take up no room in the layout. The mood
  // circle sits at 0.6 of the row width, so a width of 400 puts it at 240. Its picture sticks out
  // 14 to the left, so this circle must not clip its content. The meditation circle has to clip,
  // or the square thumbnail would show beyond the round edge.
  return {
    mood: {
      ...circle(100),
      position: 'absolute',
      top: 0.6 * CIRCLE_ROW_WIDTH,
      right: 6,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: pick('#1b2f47', '#fff'),
      boxShadow: lifted,
    },
    moodLabel: { ...text.overline, fontSize: 10.5 },
    moodValue: textStyle(bold, ifSmall(28, 34), colors.text, ifSmall(32, 38)),
    brain: { ...circle(32), position: 'absolute', left: -14 },
    meditation: {
      ...circle(130),
      position: 'absolute',
      right: 6,
      bottom: -48,
      justifyContent: 'flex-end',
      overflow: 'hidden',
      backgroundColor: '#0a121c',
      boxShadow: lifted,
    },
    thumbnail: { ...fill, opacity: 0.78 },
    meditationTitle: { ...textStyle(medium, 15), ...textShadow(0.8), margin: 18, textAlign: 'center' },
    friends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
  };
});
