export { formatWeekDates, WeekCard, type WeekCardProps } from './WeekCard';
