import { renderApp, renderMonthApps, renderProductiveApp, renderUnproductiveApp } from './apps';
import { getProductivityTint } from './getProductivityTint';
import { renderMindmapLegend, renderSong } from './mindmap';
import { renderMonthGraph } from './month';

export type { Tint } from './getProductivityTint';

/** Time at the computer, and the music that went with it, as colours and small drawings. */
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
