import { createContext } from 'react';

/**
 * Whether the components inside are part of a picture that `captureView` takes. `RemoteImage` then renders photos in a way
 * that can be captured.
 */
export const IsViewCapturedContext = createContext(false);
