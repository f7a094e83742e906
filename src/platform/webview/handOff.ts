import { settings } from '@/settings';

/**
 * Whether the address is a "hand-off": it contains the token itself, and may redirect to another site. So it must be
 * requested without the usual headers, which that site could get, too.
 */
export const isHandOff = (address: string): boolean => address.startsWith(`${settings.websiteBase}bounce/`);
