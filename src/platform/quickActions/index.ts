import * as Device from 'expo-quick-actions';
import { isIos } from '../os';
import type { QuickActionService } from './types';

export type { QuickAction } from './types';

/** An iPhone has these symbols itself. For Android they lie in assets/actions, where a name may have no dots. */
const iconName = (symbol: string) => (isIos ? `symbol:${symbol}` : `action_${symbol.replaceAll('.', '_')}`);

export const quickActions: QuickActionService = {
  offer(actions) {
    Device.setItems(actions.map(({ type, title, icon }) => ({ id: type, title, icon: iconName(icon) }))).catch(
      (error: unknown) => console.log('Quick actions could not be set', error),
    );
  },
  getLaunching: async () => Device.initial && { type: Device.initial.id },
  listen(listener) {
    const subscription = Device.addListener((action) => listener({ type: action.id }));
    return () => subscription.remove();
  },
};
