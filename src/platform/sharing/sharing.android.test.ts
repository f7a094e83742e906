import '@/testing/asAndroid';
import { Share } from 'react-native';
import { composeMessage } from './index';

const mockTablet = { hasMobileConnection: false };
jest.mock('expo-sms', () => ({
  isAvailableAsync: async () => mockTablet.hasMobileConnection,
  async sendSMSAsync() {
    throw new Error('No messaging application available');
  },
}));

test.each([false, true])(
  'a tablet without an app for messages opens the share sheet (mobile connection: %s)',
  async (connected) => {
    mockTablet.hasMobileConnection = connected;
    const share = jest.spyOn(Share, 'share').mockResolvedValueOnce({ action: Share.sharedAction });
    await composeMessage('Join me');
    expect(share.mock.lastCall).toEqual([{ message: 'Join me' }]);
    share.mockClear();
  },
);
