/*
 * Builds the activity part of the company dashboard: the cards for the top members, the week's
 * workouts and the shared reports. The workouts and reports are returned as flat arrays of keyed
 * elements, so the dashboard can place each card in its own list; without data they are empty and
 * the heading disappears too. Both are matched to the members by user id, and an entry whose
 * member is not found is kept, with less detail.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { CompanyStat, CompanyWorkout } from '@/core/company/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, square, useSheet, useTheme } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Card, type ContentBlock, Touchable } from '@/shared/ui';
import { Heading, VIEWER_BLUE } from '../parts/people';
import type { CompanyScreenState } from './companyState';

/**
 * Takes the props straight from the screen state, so their types follow it when it changes.
 */
type Props<K extends keyof CompanyScreenState> = Pick<CompanyScreenState, K>;

/**
 * Workout types that are told by distance. Being in this map adds the distance to the title, words
 * the duration with “in” instead of “for”, and sets the sport of the details screen; other types
 * are opened as gym.
 */
const ENDURANCE = new Map<string | undefined, 'run' | 'bike'>([
  ['Running', 'run'],
  ['Cycling', 'bike'],
]);
/** In seconds. The length of a shorter workout is not shown. */
const NOTABLE_SECONDS = 300;

/**
 * The two cards are independent, and one alone fills the row. The workouts card needs at least two
 * workouts: three read “3x this week”, a single one is not shown.
 */
export function Mvps({ stepsMvp: steps, workoutsMvp: { person, workouts } }: Props<'stepsMvp' | 'workoutsMvp'>) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  return (
    <View>
      <Heading title="MVPS" icon="team/star.png" />
      <View style={styles.mvps}>
        {steps.person && (
          <Mvp
            title="TOP STEPS"
            icon="icons/icon_steps.png"
            color={colors.good}
            person={steps.person}
            feat={`${TextUtils.numberFormat(steps.count)} ${TextUtils.naturalDate(steps.date)}`}
          />
        )}
        {person && workouts.length > 1 && (
          <Mvp
            title="WORKOUTS"
            icon="icons/icon_gym.png"
            color={colors.poor}
            person={person}
            feat={`${workouts.length}x this week`}
          />
        )}
      </View>
    </View>
  );
}

interface MvpProps {
  title: string;
  icon: PictureName;
  color: string;
  person: User;
  /**
   * Already formatted, with both the number and the period.
   */
  feat: string;
}

/**
 * The negative margin of `disc` slides the avatar 8 over it, so the pair is 48 + 48 - 8 = 88 wide.
 * The avatar comes second and therefore lies on top.
 */
function Mvp({ title, icon, color, person, feat }: MvpProps) {
  const styles = useSheet(sheet);
  return (
    <Card style={styles.mvp}>
      <View style={styles.pair}>
        <View style={[styles.disc, { backgroundColor: color }]}>
          <Picture name={icon} style={styles.discIcon} />
        </View>
        <Avatar uri={person.photoUrl} size={48} />
      </View>
      <Text style={[styles.overline, { color }]}>{title}</Text>
      <Text style={styles.mvpName}>{person.name}</Text>
      <Text style={styles.quiet}>{feat}</Text>
    </Card>
  );
}

/**
 * A plain function that can return early, so it must not call hooks; that is why the footnote
 * reads its style from `sheet()` and not through useSheet.
 */
export function workoutBlocks({ workouts, members, viewer }: CompanyScreenState): ContentBlock[] {
  if (!workouts.length) return [];
  // Indexed once, so that the members are not searched again for each workout. A workout whose
  // user is not among them gets undefined.
  const memberById = new Map(members.map((member) => [member.id, member]));
  return [
    <Heading key="workouts" title="WORKOUTS THIS WEEK" icon="icons/icon_gym.png" />,
    ...workouts.map((workout, place) => (
      <WorkoutCard
        key={`workout ${workout.id ?? place}`}
        workout={workout}
        member={memberById.get(workout.userId)}
        viewer={viewer}
      />
    )),
    <Text key="footnote" style={sheet().footnote}>
      This list shows workouts from Apple Health. Other workouts, like runs in Strava or gym checkins may not be
      included—but can still be shared as images below.
    </Text>,
  ];
}

/**
 * `member` stays optional because workouts and members can be out of step.
 */
interface WorkoutProps {
  workout: CompanyWorkout;
  member?: User;
  viewer: User;
}

/**
 * Memoised with a shallow comparison: a new object for the workout, the member or the viewer
 * redraws the card, but changing one in place would go unnoticed.
 */
const WorkoutCard = memo(function WorkoutCard({ workout, member, viewer }: WorkoutProps) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const { userId, workoutType, meters, startTime, endTime } = workout;
  const sport = ENDURANCE.get(workoutType);
  const isOwn = userId === viewer.id;
  const verb = TextUtils.getWorkoutVerb(workoutType);
  // The distance is added only for running and cycling, and only if it is known and not zero. The
  // no-break space keeps it on the same line as the verb.
  const title = `${verb}\u00a0${sport && meters ? TextUtils.formattedDistance(meters, true, viewer, 1, true) : ''}`;
  // If either time is missing the length counts as 0, which hides it. Exactly 300 seconds is still
  // hidden, 301 is shown.
  const seconds = startTime && endTime ? endTime.diff(startTime, 'second') : 0;
  // Without a start time or a user id the tap does nothing, since the details screen is opened for
  // a date and a person. Spreading an undefined `member` adds nothing, so `guest` then holds just
  // the id.
  const open = () =>
    startTime &&
    userId &&
    push('Details', {
      section: 'sport',
      period: 'event',
      item: workout,
      date: startTime,
      sportType: sport ?? 'gym',
      // `member` is undefined if the list of members is older than this workout, or could not be fetched. The next screen
      // needs the id all the same.
      guest: isOwn ? undefined : { ...member, id: userId },
      title: '',
    });
  return (
    <Touchable
      label={`${member?.firstName ?? 'Someone'}: ${title}`}
      onPress={open}
      style={[styles.workout, isOwn && styles.own]}
    >
      <Text style={styles.emoji}>{TextUtils.getEmojiForWorkout(workoutType).trim()}</Text>
      <View style={styles.grow}>
        <Text style={[styles.title, verb.length > 10 && styles.longTitle]}>{title}</Text>
        {seconds > NOTABLE_SECONDS && (
          <Text style={styles.quiet}>{`${sport ? 'in' : 'for'} ${TextUtils.durationFormat(seconds)}`}</Text>
        )}
      </View>
      <View style={styles.who}>
        <Text style={[styles.firstName, isOwn && styles.ownName]}>{member?.firstName}</Text>
        <Text style={styles.quiet}>{startTime?.format('dddd')}</Text>
      </View>
      {member && <Avatar uri={member.photoUrl} size={36} />}
    </Touchable>
  );
});

/**
 * The reports share one list with the workouts, so their keys carry a prefix that keeps equal ids
 * apart.
 */
export function sharedReportBlocks({ stats, members, viewer }: CompanyScreenState): ContentBlock[] {
  if (!stats.length) return [];
  // Checks `you` first, so the viewer's own reports have an author even if the list of members is
  // empty or lacks the viewer.
  const authorOf = ({ you, userId }: CompanyStat) => (you ? viewer : members.find(({ id }) => id === userId));
  return [
    <Heading key="reports" title="SHARED REPORTS" icon="icons/icon_camera.png" />,
    ...stats.map((stat) => <SharedReport key={`report ${stat.id}`} stat={stat} author={authorOf(stat)} />),
  ];
}

/**
 * Returns null for a report without an image, but only after the hooks, which must run in the same
 * order on every render. If the author is unknown, the byline is read-only, so no profile is
 * opened without an id, and a blank disc of the same size stands in for the photo.
 */
const SharedReport = memo(function SharedReport({ stat, author }: { stat: CompanyStat; author?: User }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  if (!stat.image?.uri) return null;
  return (
    <View style={[styles.report, stat.you && styles.own]}>
      <View style={styles.byline}>
        <Touchable
          label={author?.name ?? 'Author'}
          readOnly={!author}
          onPress={() => push('Profile', { from: 'card', userId: author?.id })}
          style={styles.author}
        >
          {author?.photoUrl ? <Avatar uri={author.photoUrl} size={32} /> : <View style={styles.noPhoto} />}
          <Text style={styles.firstName}>{author?.name}</Text>
        </Touchable>
        <Text style={styles.quiet}>
          <TimeAgo time={stat.createdTime} />
        </Text>
      </View>
      <RemoteImage
        source={{ uri: stat.image.uri }}
        accessible
        accessibilityLabel="A shared report"
        style={styles.image}
      />
    </View>
  );
});

/**
 * In a window 390 wide the image is 374, and with the report's border 376, which leaves 7 on each
 * side. `overflow` clips the image to the rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => {
  // The border is there but transparent, so `own` only has to colour it and the viewer's cards
  // keep the same size as the others.
  const box = { borderRadius: 18, borderWidth: 1, borderColor: 'transparent', backgroundColor: colors.card };
  // `as const` keeps the literal types; widened to string, the values would not be accepted as
  // styles.
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  return {
    grow: { flex: 1 },
    quiet: { ...text.caption, color: colors.textMuted },
    overline: text.overline,
    mvps: { flexDirection: 'row', gap: 8, paddingHorizontal: GUTTER },
    mvp: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 8 },
    pair: { ...row, marginBottom: 8 },
    disc: { ...circle(48), alignItems: 'center', justifyContent: 'center', marginRight: -8 },
    discIcon: iconStyle(24, colors.onSelected),
    mvpName: { ...text.label, textAlign: 'center' },
    workout: { ...box, ...row, gap: 10, marginHorizontal: GUTTER, marginBottom: 6, padding: 12 },
    own: { borderColor: VIEWER_BLUE },
    emoji: { minWidth: 34, fontSize: 26, color: colors.text },
    title: text.label,
    longTitle: { fontSize: ifSmall(13, 15), lineHeight: 19 },
    who: { alignItems: 'flex-end' },
    firstName: { ...text.label, fontSize: 15 },
    ownName: { color: colors.selected },
    footnote: { ...text.caption, marginTop: 6, paddingHorizontal: GUTTER },
    report: { ...box, alignSelf: 'center', marginBottom: 12, overflow: 'hidden' },
    byline: { ...row, padding: 12 },
    author: { ...row, flex: 1, gap: 10 },
    noPhoto: { ...circle(32), backgroundColor: colors.panelSoft },
    image: square(getSizes().windowWidth - 16),
  };
});
