export { MeditationList, type MeditationListProps } from './MeditationList';
