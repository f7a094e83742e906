export { StatCardStyles } from './StatCardStyles';
