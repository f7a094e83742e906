export { default as ReferralScreen } from '../referral/ReferralScreen';
