import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './src/platform/sharedCode';
// Bringing up the store asks who is signed in.
import './src/core/user/UserStore';
import { inBrowser } from './src/platform/os';
import { removeTemporaryPhotos } from './src/platform/temporaryPhotos';

function start(): void {
  const { Root } = require('./src/shell/root/Root') as typeof import('./src/shell/root/Root');
  AppRegistry.registerComponent('Tarrow', () => Root);

  const asked = new URLSearchParams(globalThis.location?.search);
  if (__DEV__ && asked.has('gallery')) {
    const { Gallery } = require('./gallery') as typeof import('./gallery');
    registerRootComponent(() => Gallery({ asked }));
  } else {
    const { renderRoot } = require('./src/shell/root/opening') as typeof import('./src/shell/root/opening');
    // Expo's launchers ask for the root by a name of their own.
    renderRoot(() => registerRootComponent(Root));
  }
}

removeTemporaryPhotos();
// In a browser the question is on its way while the screens' code is still being read.
if (inBrowser) setTimeout(start);
else start();
