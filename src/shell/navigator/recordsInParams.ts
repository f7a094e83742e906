/**
 * In development, the navigator warns of parameters that can't be serialized. Ours hold records and dates, and the
 * navigation state is never saved.
 */
if (__DEV__) {
  const { warn } = console;
  console.warn = (...texts: unknown[]) => {
    if (!String(texts[0]).startsWith('Non-serializable values were found in the navigation state')) warn(...texts);
  };
}
