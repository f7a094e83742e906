/*
 * Binds the shared request helpers to this store's error action.
 */
import { createRequestHelpers } from '@/core/api';
import { TarrowActions } from '../TarrowActions';

export const { read, write } = createRequestHelpers(TarrowActions.receiveError);
