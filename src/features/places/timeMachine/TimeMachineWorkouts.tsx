/*
 * Lists the recent runs, rides and gym workouts in three titled sections, or one empty state when
 * there are none. A table holds what differs between the kinds, so a single section component can
 * draw them all. Runs are rendered directly, while the two other sections sit inside Deferred.
 * Pressing a row navigates with the workout's id, its type and the viewer's id.
 */
import { View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import type { RequestState } from '@/shared/hooks/useRequest';
import { useNavigation } from '@/shared/navigation';
import { GUTTER } from '@/shared/styling';
import { Deferred, EmptyState, Row, Section } from '@/shared/ui';

type Kind = 'run' | 'bike' | 'gym';

/**
 * Gives an empty string when the distance is missing or 0, so the label then has no figure.
 */
const farIn = ({ meters }: Sport, viewer: Viewer): string =>
  meters ? TextUtils.formattedDistance(meters, true, viewer, 1, true) : '';

/**
 * Record<Kind, …> makes the compiler demand an entry for each kind. `start` formats only the
 * beginning of a workout; the end is shown as a plain time.
 */
const KINDS: Record<Kind, { icon: PictureName; start: string; describe: (sport: Sport, viewer: Viewer) => string }> = {
  run: {
    icon: 'icons/icon_run.png',
    start: 'MMMM D · h:mm a',
    describe: (run, viewer) => `You ran ${farIn(run, viewer)}`,
  },
  bike: {
    icon: 'icons/icon_bike.png',
    start: 'MMMM D · dddd h:mm a',
    describe: (ride, viewer) => `Cycling ${farIn(ride, viewer)}`,
  },
  gym: {
    icon: 'icons/icon_gym.png',
    start: 'MMMM D · dddd h:mm a',
    describe: (gym) =>
      `${TextUtils.getWorkoutVerb(gym.workoutType)} for ${TextUtils.durationFormat(TextUtils.getDuration(gym))}`,
  },
};

interface Props {
  runs: Sport[];
  bikes: Sport[];
  gyms: Sport[];
  viewer: Viewer;
  request: RequestState;
}

export function TimeMachineWorkouts({ runs, bikes, gyms, viewer, request }: Props) {
  // The sum covers all three lists, so one workout of one kind is enough to leave the empty state.
  // Sections without entries hide themselves.
  if (runs.length + bikes.length + gyms.length === 0)
    return (
      <EmptyState
        request={request}
        title="No recent workouts"
        message="Runs, rides and workouts of the last 90 days show here."
      />
    );
  return (
    <View style={{ gap: 22, paddingHorizontal: GUTTER - 4 }}>
      <Workouts title="Recent Running" kind="run" sports={runs} viewer={viewer} />
      <Deferred>
        <Workouts title="Recent Rides" kind="bike" sports={bikes} viewer={viewer} />
        <Workouts title={runs.length ? 'Other Workouts' : 'Workouts'} kind="gym" sports={gyms} viewer={viewer} />
      </Deferred>
    </View>
  );
}

function Workouts({ title, kind, sports, viewer }: { title: string; kind: Kind; sports: Sport[]; viewer: Viewer }) {
  const { navigate } = useNavigation();
  const { icon, start, describe } = KINDS[kind];
  if (!sports.length) return null;
  // The record's own type wins when it is run or bike, otherwise the section's kind is used. A gym
  // entry with type "run" therefore opens as a run, and one with another type or none opens as
  // "gym".
  const open = ({ id, type }: Sport & { type?: string }) =>
    navigate('Dodedodez', { ownerId: viewer.id, type: type === 'run' || type === 'bike' ? type : kind, id });
  return (
    <Section title={title}>
      {sports.map((sport) => (
        <Row
          key={sport.id}
          icon={icon}
          label={describe(sport, viewer)}
          detail={`${sport.startTime.format(start)} – ${sport.endTime.format('h:mm a')}`}
          onPress={() => open(sport)}
        />
      ))}
    </Section>
  );
}
