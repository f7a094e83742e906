/** The pages of the pager, from left to right. Weeks and months have buttons already. */
export const PAGES = ['today', 'yesterday', 'week', 'month'] as const;
export type Page = (typeof PAGES)[number];
