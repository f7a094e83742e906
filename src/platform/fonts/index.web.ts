/** public/index.html loads the fonts itself, before any code runs. */
export const useFaces = (): boolean => true;
