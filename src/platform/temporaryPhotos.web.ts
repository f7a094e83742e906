/** A browser forgets a photo with its page. */
export function removeTemporaryPhotos(): void {}
