import { renderApp, renderMonthApps, renderProductiveApp, renderUnproductiveApp } from './apps';
import { getProductivityTint } from './getProductivityTint';
import { renderMindmapLegend, renderSong } from './mindmap';
import { renderMonthGraph } from './month';

export type { Tint } from './getProductivityTint';

/** Colours and small charts for the time at the computer, and for the music of that time. */
export const ProductivityHelpers = {
  getProductivityTint,
  renderApp,
  renderProductiveApp,
  renderUnproductiveApp,
  renderSong,
  renderMindmapLegend,
  renderMonthGraph,
  renderMonthApps,
};
