import { openEveryRoute } from './openEveryRoute';

openEveryRoute({ email: 'new@example.com' });
