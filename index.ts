import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { Root } from './src/shell/root/Root';

AppRegistry.registerComponent('Tarrow', () => Root);
// Expo's launchers ask for the root by a name of their own.
registerRootComponent(Root);
