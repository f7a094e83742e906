import type { ReactElement } from 'react';
import type { Insight } from '@/core/insights/records';
import { InsightBackground } from './InsightBackground';
import { InsightText } from './InsightText';
import { getInsightCardColors } from './palettes';
import { getNotificationSeries } from './reminders';

type Maybe = Insight | null | undefined;

/**
 * An insight is a message that a coach has written for the user, such as advice or a warning. It looks the same on every
 * screen: a background, and the text that goes over it.
 */
export const InsightRenderHelpers = {
  getInsightCardColors,

  /** Fills the view around it. */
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
