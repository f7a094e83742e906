import { requestsOf } from '@/core/api';
import { StatActions } from './StatActions';

export const { read, write } = requestsOf(StatActions.receiveError);
