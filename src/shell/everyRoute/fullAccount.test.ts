/*
 * Opens the routes with the full account and no other options.
 */
import { openEveryRoute } from '@/testing/openEveryRoute';

openEveryRoute({ email: 'sample@example.com' });
