/*
 * Opens the routes with the full account after `prepare` cuts the network.
 */
import { loseNetwork } from '@/testing/localBackend';
import { openEveryRoute } from '@/testing/openEveryRoute';

openEveryRoute({ email: 'sample@example.com', prepare: loseNetwork });
