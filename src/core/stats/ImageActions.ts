/*
 * Declares the actions that announce images, their deletion, a logout and errors; payloads typed
 * `unknown` must be narrowed by whoever handles them.
 */
import { declareAction, Flux } from '@/core/flux';

export const ImageActions = Flux.createActions('ImageActions', {
  receiveImage: declareAction<unknown>(),
  receiveImageFetching: declareAction<unknown>(),
  receiveImageDeleted: declareAction<string>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
