export { AudioPlayer } from './AudioPlayer';
export type { Progress } from './types';
export { VideoPlayer } from './VideoPlayer';
