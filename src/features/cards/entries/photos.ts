export { askForPhotos } from '../frame/askForPhotos';
