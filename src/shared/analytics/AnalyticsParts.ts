export { Loading } from './Loading';
export { TrendCard } from './TrendCard';
