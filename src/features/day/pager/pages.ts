/** The pages of the pager, from left to right. Week and month have buttons, but no pages yet. */
export const PAGES = ['today', 'yesterday', 'week', 'month'] as const;
export type Page = (typeof PAGES)[number];
