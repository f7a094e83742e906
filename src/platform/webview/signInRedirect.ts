import { settings } from '@/settings';

/**
 * Whether the address signs the user in to the website, and then redirects, possibly to another site. Such an address
 * contains the token itself. So it must be requested without the usual headers: the other site would get them, too.
 */
export const isSignInRedirect = (address: string): boolean => address.startsWith(`${settings.websiteBase}bounce/`);
