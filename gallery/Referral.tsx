/*
 * Shows the referral screen inside the shared full-screen style, without props of its own.
 */
import { View } from 'react-native';
import { ReferralScreen } from '@/features/social/entries/referral';
import { fullScreenStyle } from './ModelScreen';

export default function Referral() {
  return (
    <View style={fullScreenStyle}>
      <ReferralScreen />
    </View>
  );
}
