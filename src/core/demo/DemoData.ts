import { now } from '@/core/time';
import { memoize } from './builders';
import { buildDemoDays } from './days';
import { buildHealthData } from './healthData';
import { getProState } from './proState';
import { viewer } from './viewer';
import { buildVisitsList } from './visitsList';

const tarrow = memoize(() => buildHealthData(now()));
const places = memoize(buildVisitsList);
const days = memoize(() => buildDemoDays(now()));

/** The demo data. Each set is built when it is first read, relative to the current time, and then never changes. */
export const DemoData = {
  viewer,
  get tarrow() {
    return tarrow();
  },
  get pro() {
    return getProState();
  },
  get places() {
    return places();
  },
  get today() {
    return days().today;
  },
  get yesterday() {
    return days().yesterday;
  },
};
