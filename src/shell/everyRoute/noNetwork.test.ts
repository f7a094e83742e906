import { loseNetwork } from '@/testing/localBackend';
import { openEveryRoute } from './openEveryRoute';

openEveryRoute({ email: 'sample@example.com', prepare: loseNetwork });
