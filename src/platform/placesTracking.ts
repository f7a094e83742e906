let enabled = false;

/** The switch of the background places service. */
export const placesTracking = {
  setEnabled(on: boolean): void {
    enabled = on;
  },
  isEnabled: (): boolean => enabled,
};
