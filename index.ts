import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { Root } from './src/shell/root/Root';

AppRegistry.registerComponent('Tarrow', () => Root);

const asked = new URLSearchParams(globalThis.location?.search);
if (__DEV__ && asked.has('gallery')) {
  const { Gallery } = require('./src/shell/gallery') as typeof import('./src/shell/gallery');
  registerRootComponent(() => Gallery({ asked }));
} else {
  // Expo's launchers ask for the root by a name of their own.
  registerRootComponent(Root);
}
