import { View } from 'react-native';
import { ReferralScreen } from '@/features/social/entries/referral';
import { screenRoom } from './ModelScreen';

/** No screen of the app leads here yet. */
export default function Referral() {
  return (
    <View style={screenRoom}>
      <ReferralScreen />
    </View>
  );
}
