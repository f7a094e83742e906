export { requestPhotoPermission } from '../frame/requestPhotoPermission';
