import * as Device from 'expo-quick-actions';
import type { QuickActionService } from './types';

export type { QuickAction } from './types';

export const quickActions: QuickActionService = {
  offer(actions) {
    Device.setItems(actions.map(({ type, title, icon }) => ({ id: type, title, icon: `symbol:${icon}` }))).catch(
      (error: unknown) => console.log('Quick actions could not be set', error),
    );
  },
  getLaunching: async () => Device.initial && { type: Device.initial.id },
  listen(listener) {
    const subscription = Device.addListener((action) => listener({ type: action.id }));
    return () => subscription.remove();
  },
};
