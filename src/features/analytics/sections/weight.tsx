/*
 * Defines the weight section: the latest reading, a history that merges weights with body fat
 * readings, trend cards and a forecast. `fetchWeight` first decides whether the viewer may need
 * the weights at all, then requests the readings and the forecast. `buildState` reads both from
 * `TarrowStore` and prepares them with `weightHistoryOf` and `forecastOf`. One sheet holds the
 * styles of both components at the end.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { captureRequestContext } from '@/core/api';
import { maxBy, minBy } from '@/core/tarrow/extremes';
import type { Weight, WeightForecastPoint } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { newestFirst } from '@/core/tarrow/Timeline';
import { dayKeyDaysAgo } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { EmptyState, IconButton } from '@/shared/ui';
import { WeightGuides } from '../parts/guides';
import { WeightHistoryRow } from '../parts/history';
import { panelStyle } from '../parts/Panel';
import { WeightForecastChart } from '../parts/WeightForecastChart';
import {
  defineSection,
  historyTitleBlock,
  instructionsBlock,
  type SectionFetchInput,
  sectionGradeBlock,
  timeSelectorBlock,
  trendCards,
} from './section';

const MOST_ROWS = 300;

/**
 * The attributes are requested only if the store has none for this user. The request has to be
 * awaited, because the comparison reads them from the store and not from the answer.
 */
async function isCoachOf({ userId, viewer }: SectionFetchInput): Promise<boolean> {
  if (!UserStore.hasAttributesOf(userId)) await UserActionCreators.getAttributesForUser(userId);
  return UserStore.getAttributesForUser(userId).coach_select?.value === viewer.id;
}

export async function fetchWeight(fetching: SectionFetchInput): Promise<boolean> {
  const { userId, isNutritionist, finishAfter } = fetching;
  // Captured before the first `await`. The code after it runs later, when the current context may
  // have changed, so the weight request is sent through `send`.
  const send = captureRequestContext();
  // Set before the check of the coach, so that a slow request for attributes does not prolong the
  // loading state. A nutritionist who is not the coach gets true below, as false would count as a
  // failed request.
  finishAfter(800);
  // A nutritionist works with a client's food, not with their weight. The weight is fetched only if they are also the
  // client's coach.
  if (isNutritionist && !(await isCoachOf(fetching))) return true;
  const answered = send(() =>
    TarrowActionCreators.fetchWeightDateRangeData(userId, dayKeyDaysAgo(400), dayKeyDaysAgo(0)),
  );
  // The forecast is neither awaited nor part of the result, so only the weight request decides
  // whether the section's fetch failed.
  TarrowActionCreators.fetchWeightForecast(userId);
  return answered;
}

/**
 * Lists each reading once, newest first. `lastPounds` is the weight of the reading. If the reading has only body fat, it is
 * the weight of the next newer reading that has one.
 */
export function weightHistoryOf(weights: readonly Weight[], bodyfats: readonly Weight[]) {
  // Body fat readings that also have a weight are left out here, since `weights` supplies them;
  // otherwise they would appear twice.
  const readings = [...bodyfats.filter(({ pounds }) => !pounds), ...weights];
  let lastPounds = 0;
  // Sorting has to come before `map`, because `lastPounds` is carried from each reading to the
  // next older one.
  return newestFirst(readings, ({ time }) => time)
    .slice(0, MOST_ROWS)
    .map((entry) => {
      // For readings of 180 pounds, body fat only and 178 pounds, newest first, the rows get 180,
      // 180 and 178. If the newest reading has only body fat, its row gets 0, as no newer weight
      // exists.
      lastPounds = entry.pounds || lastPounds;
      return { entry, lastPounds };
    });
}

/**
 * Collects the points of the chart, from the start of the day 31 days ago to the end of the day 3
 * months ahead. `min` and `max` are whole points, not numbers, and span both past and future: with
 * 182 and 180 in the past and 176 ahead, they are the points of 176 and 182. Points without a
 * weight are ignored for these two, but stay in `past` and `future`.
 */
function forecastOf(userId: string) {
  const startTime = now().subtract(31, 'days').startOf('day');
  const past = TarrowStore.getWeightsBetweenDays(userId, startTime, now());
  const future = TarrowStore.getFutureWeights(userId);
  const all: WeightForecastPoint[] = [...past, ...future].filter(({ pounds }) => pounds);
  const [min, max] = [minBy(all, ({ pounds }) => pounds), maxBy(all, ({ pounds }) => pounds)];
  return { startTime, endTime: now().add(3, 'months').endOf('day'), past, future, min, max };
}

export const weightSection = defineSection({
  tabs: ['data', 'trends', 'analytics'],
  graded: true,
  needsNoRecord: true,
  // `latest` and `fatPercent` take the first entry of their lists, so they may come from different
  // readings. `count` covers weights only, while `history` also has readings with just body fat.
  // So a user with body fat alone has a section that is not empty, but does not open on the
  // trends.
  buildState({ userId }) {
    const weights = TarrowStore.getLatestWeightsForUser(userId);
    const bodyfats = TarrowStore.getLatestBodyfatsForUser(userId);
    return {
      latest: weights[0],
      fatPercent: bodyfats[0]?.fatPercent,
      count: weights.length,
      history: weightHistoryOf(weights, bodyfats),
      forecast: forecastOf(userId),
    };
  },
  fetch: fetchWeight,
  isEmpty: ({ history }) => !history.length,
  opensOnTrends: ({ count }) => count > 3,
  blocks: {
    data: ({ latest, fatPercent, history }, page) => [
      <LatestWeight
        key="latest_weight"
        weight={latest}
        fatPercent={fatPercent}
        metricWeight={weighsInKilograms(page.user)}
        handleAddPress={page.isSelf ? page.handleWeightAddPress : undefined}
      />,
      instructionsBlock(page),
      historyTitleBlock(page, 'Your Recent Weights', history.length > 0),
      !history.length && (
        <EmptyState key="none" request={page.request} icon="icons/icon_scale.png" title="No weights yet" />
      ),
      ...history.map((row) => (
        <WeightHistoryRow
          key={row.entry.id}
          {...row}
          handleDayPress={page.handleDayPress}
          handleDelete={page.editing ? page.handleWeightDelete : undefined}
        />
      )),
    ],
    // The forecast needs at least one past weight; future points alone do not show it.
    trends: ({ forecast }, page) => [
      timeSelectorBlock(page),
      ...trendCards(page, 'weight', 'bodyfat'),
      forecast.past.length > 0 && (
        <Forecast key="weight_forecast" forecast={forecast} viewer={page.viewer} guest={!page.isSelf} />
      ),
    ],
    analytics: (_, page) => [sectionGradeBlock(page), <WeightGuides key="weight_guides" navigate={page.navigate} />],
  },
});

interface LatestProps {
  weight?: Weight;
  fatPercent?: number;
  metricWeight: boolean;
  handleAddPress?: () => void;
}

const LatestWeight = memo(function LatestWeight({ weight, fatPercent, metricWeight, handleAddPress }: LatestProps) {
  const styles = useSheet(sheet);
  // The stored weight is in pounds, and `metric` selects the unit of the text. Metric users see
  // both units, with pounds on a second line.
  const inUnit = (metric: boolean) =>
    `${TextUtils.getFormattedWeight(weight?.pounds, metric, 1)} ${TextUtils.getWeightUnitMetric(metric)}`;
  return (
    <View style={styles.latest}>
      {weight ? (
        <View style={styles.words}>
          <Text
            style={styles.value}
          >{`${inUnit(metricWeight)}${fatPercent ? ` & ${fatPercent.toFixed(2)}%` : ''}`}</Text>
          {metricWeight && <Text style={styles.pounds}>{inUnit(false)}</Text>}
          <Text style={styles.label}>{`Synced ${TextUtils.measureTimestamp(weight.time)}`}</Text>
          {weight.service ? <Text style={styles.label}>{`From ${TextUtils.serviceName(weight.service)}`}</Text> : null}
        </View>
      ) : (
        <Text style={[styles.words, styles.none]}>No recent weight</Text>
      )}
      {handleAddPress && <IconButton label="Add" icon="controls/add.png" onPress={handleAddPress} />}
    </View>
  );
});

interface ForecastProps {
  forecast: ReturnType<typeof forecastOf>;
  viewer: User;
  guest: boolean;
}

/**
 * `memo` compares `forecast` by identity, and each call of `forecastOf` returns a new object. The
 * chart is therefore drawn again whenever the state is rebuilt.
 */
const Forecast = memo(function Forecast({ forecast, viewer, guest }: ForecastProps) {
  const styles = useSheet(sheet);
  return (
    <View style={panelStyle}>
      <Text role="heading" style={styles.forecast}>
        WEIGHT FORECAST
      </Text>
      <WeightForecastChart {...forecast} viewer={viewer} guest={guest} />
    </View>
  );
});

/**
 * `panelStyle` is spread first, so that the values after it, such as the padding, take precedence.
 */
const sheet = defineSheet(({ colors, text }) => ({
  latest: { ...panelStyle, flexDirection: 'row', alignItems: 'center', gap: 10, padding: 18 },
  words: { flex: 1 },
  value: { ...text.title, ...ifSmall(textSize(23, 30), textSize(30, 38)) },
  pounds: { ...text.label, color: colors.textSoft, marginBottom: 4 },
  label: { ...text.caption, color: colors.textMuted },
  none: { ...text.heading, color: colors.textMuted },
  forecast: { ...text.overline, color: '#158eff', marginBottom: 8 },
}));
