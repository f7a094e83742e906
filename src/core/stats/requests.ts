/*
 * Gives the request helpers the store's error action as their handler.
 */
import { createRequestHelpers } from '@/core/api';
import { StatActions } from './StatActions';

export const { read, write } = createRequestHelpers(StatActions.receiveError);
