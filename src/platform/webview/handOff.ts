import { settings } from '@/settings';

/** Addresses that carry the token themselves and may lead on to other sites: the headers must not go along. */
export const isHandOff = (address: string): boolean => address.startsWith(`${settings.websiteBase}bounce/`);
