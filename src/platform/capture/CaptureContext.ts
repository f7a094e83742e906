import { createContext } from 'react';

/** Whether what is drawn inside gets into a picture that `captureView` takes. `RemoteImage` then draws photos for it. */
export const CaptureContext = createContext(false);
