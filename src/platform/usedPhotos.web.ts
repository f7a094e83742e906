/** A browser forgets a photo with its page. */
export function removeUsedPhotos(): void {}
