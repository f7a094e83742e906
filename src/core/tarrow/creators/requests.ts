import { requestsOf } from '@/core/api';
import { TarrowActions } from '../TarrowActions';

export const { read, write } = requestsOf(TarrowActions.receiveError);
