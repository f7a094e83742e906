/*
 * Shows how long ago the viewer last ran, cycled or did a gym workout. `TimeSince` draws a running
 * counter from the workout's end with a few texts, and `timeSinceWebPages` lists the route maps or
 * heart charts for the same layouts. Both find the workout through `latestOf`, so a drawing and
 * its page are about the same one. The wording is made by `timeSinceTexts`, which renders nothing
 * and can be tested by itself.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { SportName } from '@/shared/activities';
import { TickingTime } from '@/shared/ticking';
import { getWebViewUrl, workoutHeartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage, EmbeddedWebPages } from '../layoutGroup';
import { GradientOverlay } from '../parts/backgrounds';
import { BoldText, CardText, textColors } from '../parts/CardText';
import { enlargedMapStyles } from '../parts/measures';
import { distanceWithLongUnit, getTickingTimePrecision, NBSP } from '../texts/figures';
import { type DistanceSport, distanceSports } from './kinds';
import { heartChartPosition, notableMaxHeartRate, peakSentence, WorkoutPanel } from './WorkoutPanel';

/**
 * Takes the first entry, so the card's lists must hold the newest workout first. A missing or
 * empty list gives undefined.
 */
const latestOf = (card: Card, type: SportName): Sport | undefined =>
  (type === 'gym' ? card.latestGyms : card[distanceSports[type].latest])?.[0];

function gymPhrases({ visit, name, categoryName, workoutType }: Sport) {
  // The category comes from the visit only if the visit has both a name and a category, and
  // otherwise from the workout's own pair. `where` prefers the visit's name even without a
  // category. A visit named "Hall" on a workout with the category "Gym" thus gives "since you went
  // to the gym." and "You went to Hall".
  const place = [visit, { name, categoryName }].find((one) => one?.name && one.categoryName);
  const where = visit?.name || (categoryName && name);
  const did = `You ${where ? `went to ${where}` : 'recently worked out'}`;
  const category = place?.categoryName;
  if (category)
    return { since: `since you went to ${category === 'Gym' ? 'the ' : ''}${category.toLowerCase()}.`, did };
  // The type is named only if there is neither a category nor a visit. "Other" would tell the
  // viewer nothing.
  const named = !categoryName && !visit && workoutType && workoutType !== 'Other';
  return { since: named ? `since you did ${TextUtils.getWorkoutName(workoutType)}.` : 'since you worked out.', did };
}

/** Returns the texts about the workout from which the counter starts. */
export function timeSinceTexts(workout: Sport, type: SportName, viewer: UserWithUnits) {
  const peak = notableMaxHeartRate(workout);
  const heart = peak ? peakSentence(peak) : undefined;
  if (type === 'gym') {
    const duration = TextUtils.durationFormat(workout.duration);
    // A gym workout falls back to its duration when it has no notable peak. Runs and rides don't,
    // as `did` already holds their duration.
    return { ...gymPhrases(workout), more: heart ?? (duration && `For ${duration}`) };
  }
  const { verb } = distanceSports[type];
  const distance = workout.meters ? `${distanceWithLongUnit(workout.meters, viewer)} in` : 'for';
  return {
    since: type === 'run' ? 'since you went running.' : 'since you went cycling.',
    did: `You ${verb} ${distance} ${TextUtils.durationFormat(TextUtils.getDuration(workout))}`,
    more: heart,
  };
}

export function TimeSince({ type, ...card }: Card & { type: SportName }) {
  const workout = latestOf(card, type);
  // The counter needs an end time to count from.
  if (!workout?.endTime) return null;
  const { since, did, more } = timeSinceTexts(workout, type, card.viewer);
  const heading = (
    <CardText kind="title" size={21}>
      {`It has been${NBSP}`}
      <BoldText color={textColors.ice}>
        <TickingTime since={workout.endTime} unit="day" precision={getTickingTimePrecision(card)} running />
      </BoldText>
      {`\n${since}`}
    </CardText>
  );
  return (
    <>
      {type !== 'gym' && <GradientOverlay at="bottom" opacity={0.8} />}
      <WorkoutPanel card={card} workout={workout} type={type} from="timesince" heading={heading}>
        <CardText size={13}>{did}</CardText>
        {more ? (
          <CardText size={13} quiet>
            {more}
          </CardText>
        ) : null}
      </WorkoutPanel>
    </>
  );
}

/** Without a route, a workout needs more heart rate samples than this for a chart. */
const FEWEST_BEATS = { run: 25, bike: 50 };

/**
 * A route takes precedence over the heart chart. On satellite maps the frame grows above 16 km, so
 * 16,000 m is still normal. Without a route, a run with 25 samples gets no page and one with 26
 * gets the chart.
 */
function wayWebPage(card: Card, type: DistanceSport): EmbeddedWebPage | undefined {
  const workout = latestOf(card, type);
  const on = `timesince_${type}` as const;
  if (workout?.points?.length) {
    const far = card.satellite && (workout.meters ?? 0) > 16_000;
    return {
      on,
      url: getWebViewUrl(card, `${on}map`, workout),
      frame: far ? enlargedMapStyles.oversize : enlargedMapStyles.normal,
    };
  }
  if (!workout || (workout.heartrates?.count ?? 0) <= FEWEST_BEATS[type]) return undefined;
  return { on, url: workoutHeartUrl(workout), frame: heartChartPosition };
}

export function timeSinceWebPages(card: Card): EmbeddedWebPages {
  const gym = latestOf(card, 'gym');
  // The gym chart has no minimum number of samples. Entries can be undefined, so the reader of
  // this list must skip them.
  return [
    wayWebPage(card, 'run'),
    wayWebPage(card, 'bike'),
    gym?.heartrates && { on: 'timesince_gym', url: workoutHeartUrl(gym), frame: heartChartPosition },
  ];
}
