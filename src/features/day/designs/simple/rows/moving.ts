/*
 * Builds the rows for steps and for the last place visited. Both need data to appear, and the row
 * for places shrinks its text and drops details as the number of stats grows.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { type BuildRow, nonEmptyLines } from './types';

const since = TextUtils.measureTimestamp;

export const stepsRow: BuildRow = ({ steps, title }) => {
  if (!steps?.count) return undefined;
  // The chart is requested even if there are no chunks; `Extra` then renders nothing for it.
  return {
    title: 'STEPS',
    icon: 'icons/icon_steps.png',
    section: 'fitness',
    value: TextUtils.numberFormat(steps.count),
    units: ' steps',
    details: nonEmptyLines(
      title === 'today' && `Synced ${since(steps.latestTime)}`,
      steps.service && `From ${TextUtils.serviceName(steps.service)}`,
    ),
    extra: 'stepChart',
  };
};

export const placesRow: BuildRow = ({ title, viewer }, { lastVisit, statsCount }) => {
  const { name, categoryName, endTime } = lastVisit;
  if (!name) return undefined;
  const today = title === 'today';
  // A name of mere spaces passes the check above, so it is caught here and shown as "Unknown
  // place".
  const blank = !name.trim();
  const long = blank || name.length > 10;
  // "Home" is small from 5 stats on. A name of 12 letters is small with up to 3 stats and very
  // small from 4.
  const size = long && statsCount > 3 ? 'verySmall' : long || statsCount > 4 ? 'small' : undefined;
  return {
    title: 'PLACES',
    icon: 'icons/icon_location.png',
    section: 'places',
    value: blank ? 'Unknown place' : name,
    valueLines: statsCount > 3 ? 1 : 2,
    size,
    details: nonEmptyLines(
      statsCount < 5 && categoryName,
      `${today ? 'Synced' : 'Visited'} ${since(endTime)}`,
      today && name === 'Home' && viewer.firstName && `Welcome home, ${viewer.firstName} 👋`,
    ),
  };
};
