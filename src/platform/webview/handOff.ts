import { settings } from '@/settings';

/** Whether the address contains the token itself, and may redirect to another site. The headers must not be sent along. */
export const isHandOff = (address: string): boolean => address.startsWith(`${settings.websiteBase}bounce/`);
