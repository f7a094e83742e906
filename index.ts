import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './src/platform/sharedCode';
// Importing the store loads the user's token and requests the account.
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
    // Expo looks for the root component under the name "main", which this registers.
    renderRoot(() => registerRootComponent(Root));
  }
}

removeTemporaryPhotos();
// In browsers, the request for the account is sent before the code of the screens is evaluated.
if (inBrowser) setTimeout(start);
else start();
