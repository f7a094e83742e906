/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const HELP = `These functions are missing in browsers, or want other parameters there, and fail when a screen calls them.
Mend the ".web" file. What only other files for phones call can move into a file that has no ".web" beside it.
`;

/**
 * Reduces the type of each component to its props. Otherwise the compiler would also report a component that is a function
 * on phones, but a class or wrapped in `memo` in browsers, although both are used in the same way.
 */
const COMPARED = `type Of<Module, Drawn> = {
  [Name in keyof Module]: Module[Name] extends
    | (new (props: infer Props, context: never) => { render(): unknown })
    | { (props: infer Props): unknown; $$typeof: symbol }
    ? (props: Props) => Drawn
    : Module[Name];
};`;
/** Contains a difference on purpose. If the compiler doesn't report it, the comparison does not work. */
const SURE = 'export const sure: Of<{ surelyMissing(): void }, unknown> = {} as Of<object, never>;';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));

test('no ".web.tsx" file has a ".ts" file beside it, which the bundler would prefer in browsers, too', () => {
  const isPassedOver = (file: string) => file.endsWith('.web.tsx') && files.includes(file.replace('.web.tsx', '.ts'));
  expect(files.filter(isPassedOver)).toEqual([]);
});

test('a module exports the same functions in browsers as on phones', () => {
  const modules = files.map((file) => file.replace(/\.tsx?$/, ''));
  const typeOf = (module: string) => `typeof import('../../src/${module}')`;
  const pairs = modules
    .filter((module) => modules.includes(`${module}.web`))
    .map(
      (module, i) =>
        `export const _${i}: Of<${typeOf(module)}, unknown> = {} as Of<${typeOf(`${module}.web`)}, never>;`,
    );
  mkdirSync('dist', { recursive: true });
  const folder = mkdtempSync(join('dist', 'pairs-'));
  writeFileSync(join(folder, 'pairs.ts'), [COMPARED, SURE, ...pairs].join('\n'));
  writeFileSync(
    join(folder, 'tsconfig.json'),
    '{ "extends": "../../tsconfig.json", "files": ["pairs.ts"], "include": [] }',
  );
  const compiler = ['node_modules/typescript/bin/tsc', '--noEmit', '--pretty', 'false', '-p', folder];
  const { stdout, stderr } = spawnSync(process.execPath, compiler, { encoding: 'utf8' });
  rmSync(folder, { recursive: true });

  const [sure, ...differences] = stdout.split(/\n(?=\S)/).filter((error) => error.includes('pairs.ts('));
  if (!sure?.includes('surelyMissing')) throw new Error(`The compiler has compared nothing.\n${stdout}${stderr}`);
  if (differences.length) throw new Error([HELP, ...differences].join('\n'));
});
