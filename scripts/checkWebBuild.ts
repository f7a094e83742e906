import { readFileSync } from 'node:fs';
import { join } from 'node:path';

// metro.config.js relies on internals of Expo to keep the shared code out of the scripts that load at every start. A new
// version of Expo may break that without an error, so this script checks the built page.
const [build = 'dist/web'] = process.argv.slice(2);
const page = readFileSync(join(build, 'index.html'), 'utf8');
const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, file = '']) => file);
const code = scripts.map((file) => readFileSync(join(build, file), 'utf8')).join('\n');

const faults = [
  !page.includes('name="shared-code"') && 'the page does not name the shared code',
  scripts.some((file) => file.includes('__common')) && 'the page reads the shared code at its start',
  !code.includes('__loadBundleAsync`]') && 'Expo no longer loads screens through __loadBundleAsync',
].filter(Boolean);

if (faults.length) {
  console.error(`See the note on shared code in metro.config.js: ${faults.join('; ')}.`);
  process.exit(1);
}
