export type { PageState } from '@/platform/webview';
export { AuthWebView, type AuthWebViewProps } from './AuthWebView';
export { chartAddress, DEMO_DAY, daySegment } from './chartAddress';
export { trendAddress } from './trendAddress';
