/**
 * Resolves to false, instead of rejecting, if the browser refuses or has no clipboard.
 */
export const clipboard: typeof import('./clipboard').clipboard = {
  async copy(text) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return false;
    }
  },
};
