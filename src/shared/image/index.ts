export { Avatar } from './Avatar';
export { FallbackImage } from './FallbackImage';
export { SlantView } from './SlantView';
