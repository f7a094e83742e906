export { WeekCard, type WeekCardProps, weekDates } from './WeekCard';
