export { default } from '../tab/ScoreTab';
