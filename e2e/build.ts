import { spawnSync } from 'node:child_process';
import { resolve } from 'node:path';
import { sampleToken } from '../backend/account/samplePeople';

/** The URL of the back end in the tested build. Each journey's browser maps it to a back end of its own. */
export const BACKEND = 'http://backend.test/';
export const BUILD = 'dist/journeys';

/** Builds the web app as for production. */
export function build(output = BUILD, project = '.'): void {
  const args = [resolve('node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', resolve(output)];
  const env = {
    ...process.env,
    EXPO_PUBLIC_BACKEND: BACKEND,
    EXPO_PUBLIC_DEMO_TOKEN: sampleToken('demo'),
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  };
  const { status, stdout } = spawnSync(process.execPath, args, {
    cwd: project,
    stdio: ['ignore', 'pipe', 'inherit'],
    env,
  });
  if (status !== 0) throw new Error(`${output} could not be built\n${stdout}`);
}
