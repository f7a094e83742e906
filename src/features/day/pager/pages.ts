/**
 * The reports of the pager, from left to right. Those for a week and a month don't exist yet, so their buttons are hidden.
 */
export const REPORT_PAGES = ['today', 'yesterday', 'week', 'month'] as const;
export type Page = (typeof REPORT_PAGES)[number];
