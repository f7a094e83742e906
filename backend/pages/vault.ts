import type { Person } from '../account/person';

/** The charts and measures that each switch of the vault covers. */
const covered: Record<string, readonly string[]> = {
  hide_weight: ['weight_webview', 'weight', 'bodyfat'],
  hide_computer: ['productivity_webview', 'computer', 'productive', 'unproductive', 'focus'],
  hide_visit: ['map_webview'],
};

/** Whether the owner keeps this chart or measure from the reader. */
export const inVault = (owner: Person, reader: Person | undefined, name: string): boolean =>
  reader !== owner &&
  Object.entries(covered).some(([flag, names]) => owner.user.vault_configuration[flag] && names.includes(name));
