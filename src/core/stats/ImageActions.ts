import { Flux, payload } from '@/core/flux';

export const ImageActions = Flux.createActions('ImageActions', {
  receiveImage: payload<unknown>(),
  receiveImageFetching: payload<unknown>(),
  receiveImageDeleted: payload<string>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
