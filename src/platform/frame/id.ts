/**
 * The element that contains the app in a browser. Alerts and banners, which have React roots of their own, go in here too.
 */
export const APP_CONTAINER_ID = 'quorvel-frame';
