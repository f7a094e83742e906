export { default as ScoreTab } from '../tab/ScoreTab';
