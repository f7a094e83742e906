import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const CORE = join(__dirname, '../core');

/** The sets of action creators that a list leaves out, read from the folders of the data layer: a new one stands there. */
export const creatorsMissingFrom = (listed: readonly object[]): string[] =>
  readdirSync(CORE, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('ActionCreators.ts'))
    .filter((file) => !Object.values<object>(require(join(CORE, file))).some((set) => listed.includes(set)));
