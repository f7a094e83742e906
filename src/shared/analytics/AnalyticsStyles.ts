import { lazySheet } from '@/shared/styling';
import { days } from './styles/days';
import { exercise } from './styles/exercise';
import { food } from './styles/food';
import { habits } from './styles/habits';
import { history } from './styles/history';
import { page } from './styles/page';

/** The look of the analytics screen and of everything that it is made of: navy cards on a black page. */
export const AnalyticsStyles = lazySheet({ ...page, ...history, ...days, ...habits, ...exercise, ...food });
