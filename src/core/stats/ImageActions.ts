import { Flux, payloadType } from '@/core/flux';

export const ImageActions = Flux.createActions('ImageActions', {
  receiveImage: payloadType<unknown>(),
  receiveImageFetching: payloadType<unknown>(),
  receiveImageDeleted: payloadType<string>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
