import { openEveryRoute } from './openEveryRoute';

openEveryRoute({ email: 'sample@example.com' });
