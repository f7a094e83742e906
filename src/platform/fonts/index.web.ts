/** The page that holds the app (public/index.html) loads the type itself, before any code runs. */
export const useFaces = (): boolean => true;
