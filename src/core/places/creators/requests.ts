/*
 * Creates the shared `read` and `write` helpers, handing them `PlacesActions.receiveError`.
 */
import { createRequestHelpers } from '@/core/api';
import { PlacesActions } from '../PlacesActions';

export const { read, write } = createRequestHelpers(PlacesActions.receiveError);
