export { StatCardStyles } from './StatCardStyles';
export { band, S } from './styles/measures';
