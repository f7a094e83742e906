export { FallbackImage } from './FallbackImage';
export { SlantView } from './SlantView';
