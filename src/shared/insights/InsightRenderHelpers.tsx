import type { ReactElement } from 'react';
import type { Insight } from '@/core/insights/records';
import { InsightBackground } from './InsightBackground';
import { InsightText } from './InsightText';
import { getInsightCardColors } from './palettes';
import { getNotificationSeries } from './reminders';

type Maybe = Insight | null | undefined;

/** What every screen with a coach's insight shares. A card is its background with the text over it. */
export const InsightRenderHelpers = {
  getInsightCardColors,

  /** Fills what it stands in. */
  renderInsightBackground: (
    insight: Maybe,
    fullscreen?: boolean,
    light?: boolean,
    patchTint?: string,
  ): ReactElement => (
    <InsightBackground insight={insight} fullscreen={fullscreen} light={light} patchTint={patchTint} />
  ),

  renderInsight: (insight: Maybe, embedded?: boolean, label?: string, compact?: boolean): ReactElement | null =>
    insight?.title ? <InsightText insight={insight} embedded={embedded} label={label} compact={compact} /> : null,

  getNotificationSeries,
};
