import { dropFields } from '@/testing/missingFields';
import { openEveryRoute } from '@/testing/openEveryRoute';

// `SEED=2 npx jest missingMembers` loses other members.
openEveryRoute({
  email: 'sample@example.com',
  prepare: (route) => dropFields(`${process.env.SEED ?? 1} ${route}`),
  // The sample data follow the calendar: on a fixed day a seed always loses the same members.
  now: new Date('2026-11-18T21:30:00-05:00'),
});
