/**
 * The navigator warns, while developing, of parameters that could not be written to a file. Ours are
 * records and date-times, and nobody writes the stack anywhere.
 */
if (__DEV__) {
  const { warn } = console;
  console.warn = (...texts: unknown[]) => {
    if (!String(texts[0]).startsWith('Non-serializable values were found in the navigation state')) warn(...texts);
  };
}
