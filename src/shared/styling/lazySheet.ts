import { StyleSheet } from 'react-native';

/** One file's share of a table for `lazySheet`. */
export const sheetPart: typeof StyleSheet.create = (styles) => styles;

/**
 * A style sheet whose entries are made when they are first asked for. In a browser each entry is written
 * into the page: for a table of hundreds that takes longer than drawing the screen that wants ten of them.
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
