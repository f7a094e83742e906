import { requestsOf } from '@/core/api';
import { PlacesActions } from '../PlacesActions';

export const { read, write } = requestsOf(PlacesActions.receiveError);
