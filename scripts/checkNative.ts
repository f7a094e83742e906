/*
 * Generates the iOS and Android projects in a temporary folder and stops with a failed assertion
 * if their permissions or settings differ from what is expected here. The app's own Android
 * manifest does not show what its packages ask for, so their manifests are read from node_modules
 * as well. Paths such as app.config.js are relative to the working directory, so the script has to
 * run from the root of the project.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { dependencies } from '../package.json';

/**
 * All permissions that the app may request. If a package adds another one, this check fails until it is allowed here or
 * removed.
 */
const ON_IPHONES = `Camera Microphone PhotoLibrary PhotoLibraryAdd Motion HealthShare HealthUpdate
  LocationWhenInUse LocationAlways LocationAlwaysAndWhenInUse`;
const ON_ANDROID = `INTERNET ACCESS_NETWORK_STATE VIBRATE POST_NOTIFICATIONS RECEIVE_BOOT_COMPLETED
  CAMERA RECORD_AUDIO MODIFY_AUDIO_SETTINGS FOREGROUND_SERVICE FOREGROUND_SERVICE_MEDIA_PLAYBACK
  ACCESS_COARSE_LOCATION ACCESS_FINE_LOCATION ACCESS_BACKGROUND_LOCATION ACCESS_MEDIA_LOCATION
  READ_MEDIA_IMAGES READ_MEDIA_VISUAL_USER_SELECTED READ_EXTERNAL_STORAGE WRITE_EXTERNAL_STORAGE`;
/**
 * The app must declare in its manifest that it handles changes of these system settings. Otherwise, Android restarts the
 * activity when one of them changes, and closes all open screens.
 */
const HANDLED_CHANGES = `density fontScale fontWeightAdjustment keyboard keyboardHidden layoutDirection locale navigation
  orientation screenLayout screenSize smallestScreenSize uiMode`;

/**
 * Sorts because deepEqual depends on the order, and splits at any white space because the lists
 * run over several lines.
 */
const listed = (names: string) => names.split(/\s+/).sort();
const read = (...path: string[]) => readFileSync(join(...path), 'utf8');

function checkIphone(folder: string): void {
  const plist = read(folder, 'ios/Quorvel/Info.plist');
  const asked = [...plist.matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>([^<]*)/g)];
  // Fails for a missing permission as well as for an extra one.
  assert.deepEqual(asked.map(([, name]) => name).sort(), listed(ON_IPHONES));
  const ours = read('app.config.js');
  // A text passes only if app.config.js holds it word for word between single quotes. A package's
  // default text is not there, so it is reported.
  for (const [, name, text] of asked) assert(ours.includes(`'${text}'`), `${name} has a stock text: ${text}`);
  assert.doesNotMatch(plist, /Landscape/, 'An iPad would turn the app');
  assert.match(plist, /UIApplicationSceneManifest/, 'Built with Xcode 27, the app would close as it opens');

  const rights = read(folder, 'ios/Quorvel/Quorvel.entitlements');
  assert.deepEqual(
    [...rights.matchAll(/<key>([^<]+)/g)].map(([, name]) => name),
    ['com.apple.developer.healthkit'],
  );
}

function permissionsIn(manifest: string): { name: string; removed: boolean }[] {
  // Strips only the prefix android.permission., so CAMERA comes out short, while a permission from
  // another namespace keeps its full name.
  return [...manifest.matchAll(/<uses-permission\s[^>]*?android:name="(?:android\.permission\.)?([^"]+)"[^>]*>/g)].map(
    ([tag, name = '']) => ({ name, removed: tag.includes('tools:node="remove"') }),
  );
}

function checkAndroid(folder: string): void {
  const manifest = read(folder, 'android/app/src/main/AndroidManifest.xml');
  // The build merges the manifests of the packages into the app's.
  const ofPackages = Object.keys(dependencies)
    .map((name) => join('node_modules', name, 'android/src/main/AndroidManifest.xml'))
    .filter(existsSync)
    .map((file) => read(file));
  const all = [manifest, ...ofPackages].flatMap(permissionsIn);
  const asked = new Set(all.map(({ name }) => name));
  // Runs after the set is complete, so that a removal wins wherever it stands: if one manifest
  // asks for CAMERA and another marks it for removal, CAMERA is gone.
  for (const { name, removed } of all) if (removed) asked.delete(name);
  assert.deepEqual([...asked].sort(), listed(ON_ANDROID));

  assert.match(manifest, /android:allowBackup="false"/);
  assert.doesNotMatch(manifest, /usesCleartextTraffic="true"/);
  // Without a matching activity or attribute, the changes below are undefined, and the first
  // assertion of the loop fails with its message instead of a TypeError.
  const [activity = ''] = manifest.match(/<activity\s[^>]*"\.MainActivity"[^>]*>/) ?? [];
  const changes = activity.match(/android:configChanges="([^"]*)"/)?.[1]?.split('|');
  for (const change of listed(HANDLED_CHANGES))
    assert(changes?.includes(change), `Android would close all screens at a change of: ${change}`);
  for (const [, picture] of manifest.matchAll(/"@mipmap\/(\w+)"/g))
    assert(existsSync(join(folder, `android/app/src/main/res/mipmap-anydpi-v26/${picture}.xml`)), `No ${picture}`);
}

// Generates both native projects as for a release, in a temporary folder.
const folder = mkdtempSync(join(tmpdir(), 'quorvel-native-'));
try {
  for (const name of ['package.json', 'app.json', 'app.config.js', 'assets'])
    cpSync(name, join(folder, name), { recursive: true });
  // The command below runs in the temporary folder and finds Expo through this link.
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'), 'junction');
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
    cwd: folder,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_BACKEND: 'https://backend.example/' },
  });
  checkIphone(folder);
  checkAndroid(folder);
  console.log('Both native projects ask for what the app needs, in its own words, and for nothing else.');
} finally {
  // Also runs after a failed check. It deletes the link to node_modules but not the packages
  // behind it.
  rmSync(folder, { recursive: true, force: true });
}
