/*
 * Checks the project's import rules by running the real Biome on small files in a temporary
 * project. Each case writes one file with a single import, lints just that file, and compares the
 * exit status and output with the advice expected.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

// On macOS the temporary folder is a symbolic link, and the linter compares real paths.
const project = mkdtempSync(join(realpathSync(tmpdir()), 'walls-'));
/**
 * Absolute, because the linter runs with the temporary project as its working directory.
 */
const biome = resolve('node_modules/@biomejs/biome/bin/biome');

// Both files keep their relative paths, so that references between them still resolve in the copy.
beforeAll(() => {
  for (const file of ['biome.json', 'scripts/lint/walls.grit']) cpSync(file, join(project, file));
});
afterAll(() => rmSync(project, { recursive: true }));

// The path decides as much as the import: `answerWith` is refused in Card.ts but accepted in
// Card.test.ts. Rows that end in `undefined` are allowed imports.
test.each([
  ['features/cards/Card.ts', 'rows', '../day/helix/rows', 'A relative import must stay inside'],
  ['features/cards/sleep/Card.ts', 'rows', '../../day/helix/rows', 'A relative import must stay inside'],
  ['features/cards/Card.ts', 'routes', '../../shell/routes', 'A relative import must stay inside'],
  ['features/cards/Card.ts', 'rows', '@/features/day/helix/rows', 'through one of its entries'],
  ['features/cards/Card.ts', 'answerWith', '@/testing/backend', 'Only tests'],
  ['core/api/session.ts', 'UserStore', '@/core/user/UserStore', 'currentUser.ts'],
  ['features/cards/Card.ts', 'Alert', 'react-native', '@/platform/alert'],
  ['shared/chart/Chart.ts', 'Platform', 'react-native', '@/platform/os'],
  ['shell/home/Bar.ts', 'Pressable', 'react-native', 'Touchable'],
  ['features/cards/sleep/Card.ts', 'frame', '../frame', undefined],
  ['features/cards/Card.ts', 'DayReport', '@/features/day/entries/report', undefined],
  ['features/cards/Card.test.ts', 'answerWith', '@/testing/backend', undefined],
])('%s importing %s from %s gets the message: %s', (file, name, source, advice) => {
  const path = join(project, 'src', file);
  mkdirSync(dirname(path), { recursive: true });
  // Exporting the name uses the import, so it can't be reported as unused.
  writeFileSync(path, `import { ${name} } from '${source}';\n\nexport const used = ${name};\n`);
  const lint = [biome, 'lint', '--vcs-enabled=false', '--reporter=github', path];
  const { status, stdout } = spawnSync(process.execPath, lint, { cwd: project, encoding: 'utf8' });
  // An allowed import must leave the output completely empty, so a warning fails the case too.
  expect([status, stdout]).toEqual(advice ? [1, expect.stringContaining(advice)] : [0, '']);
});
