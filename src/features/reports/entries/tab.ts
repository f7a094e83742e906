export { default as TrackTab } from '../feed/TrackTab';
