/** The pages of the pager, from left to right. Week and month have buttons, but no pages yet. */
export const REPORT_PAGES = ['today', 'yesterday', 'week', 'month'] as const;
export type Page = (typeof REPORT_PAGES)[number];
