/*
 * Opens the routes with the empty account and no other options.
 */
import { openEveryRoute } from '@/testing/openEveryRoute';

openEveryRoute({ email: 'new@example.com' });
