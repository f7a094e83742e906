import { createNavigatorFactory } from '@react-navigation/native';
import type { createNativeStackNavigator as Native } from '@react-navigation/native-stack';
import { BrowserStack } from './BrowserStack.web';

export const createNativeStackNavigator = createNavigatorFactory(BrowserStack) as typeof Native;
