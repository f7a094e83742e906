import { StyleSheet } from 'react-native';

/** Some of the styles of a `lazySheet` that is spread over several files. */
export const lazySheetPart: typeof StyleSheet.create = (styles) => styles;

/**
 * A style sheet that creates each entry when it is first read. In a browser, every entry is added to the page's CSS: for a
 * table of hundreds that takes longer than rendering a screen that uses ten of them.
 */
export const lazySheet: typeof StyleSheet.create = (styles) => {
  const sheet = {} as typeof styles;
  for (const [name, style] of Object.entries(styles)) {
    let made: typeof style | undefined;
    const get = () => {
      made ??= StyleSheet.create({ style }).style;
      return made;
    };
    Object.defineProperty(sheet, name, { get, enumerable: true });
  }
  return sheet;
};
