import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const CORE = join(__dirname, '../core');

/**
 * Returns the action creators that are missing from a list. They are found by their file names, so that no new ones are
 * forgotten.
 */
export const findMissingActionCreators = (listed: readonly object[]): string[] =>
  readdirSync(CORE, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('ActionCreators.ts'))
    .filter((file) => !Object.values<object>(require(join(CORE, file))).some((set) => listed.includes(set)));
