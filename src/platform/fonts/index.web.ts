/** public/index.html loads the fonts itself, before any code runs. */
export const useFontsLoaded = (): boolean => true;
