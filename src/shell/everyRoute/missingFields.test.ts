import { dropFields } from '@/testing/missingFields';
import { openEveryRoute } from '@/testing/openEveryRoute';

// `SEED=2 npx jest missingFields` drops other fields.
openEveryRoute({
  email: 'sample@example.com',
  prepare: (route) => dropFields(`${process.env.SEED ?? 1} ${route}`),
  // The sample data depend on the date. With a fixed date, a seed always drops the same fields.
  now: new Date('2026-11-18T21:30:00-05:00'),
});
