/*
 * Turns a path into a full address on the media host.
 */
import { settings } from '@/settings';

/**
 * No slash is added between the two parts.
 */
export const mediaAddress = (path: string): string => settings.mediaHost + path;
