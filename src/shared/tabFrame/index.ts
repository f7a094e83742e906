export { HEADER_HEIGHT, SLANT_HEIGHT, SlantedHeader } from './SlantedHeader';
export { TopOverlay } from './TopOverlay';
