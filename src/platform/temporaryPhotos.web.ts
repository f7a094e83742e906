/** Browsers drop photos when the page closes. */
export function removeTemporaryPhotos(): void {}
