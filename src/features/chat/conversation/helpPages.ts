/*
 * Pairs an emoji and caption with a web page for each of three help topics. The addresses are
 * built from settings, and each page title is worded separately.
 */
import { settings } from '@/settings';

export const HELP_PAGES = {
  questions: {
    emoji: '🙋',
    caption: 'Start with the common questions',
    page: { url: settings.helpFaqUrl, title: 'Common Questions' },
  },
  about: {
    emoji: '📱',
    caption: 'Learn more about the app & team',
    page: { url: `${settings.websiteBase}about/mission/?embedded=true`, title: 'About Quorvel' },
  },
  hardware: {
    emoji: '⌚\ufe0f',
    caption: 'Read the hardware setup guide',
    page: { url: settings.hardwareGuideUrl, title: 'Hardware Guide' },
  },
};
