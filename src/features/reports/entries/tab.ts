export { default } from '../feed/TrackTab';
