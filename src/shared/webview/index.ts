export type { PageState } from '@/platform/webview';
export { AuthWebView, type AuthWebViewProps, DemoPages } from './AuthWebView';
export { chartAddress, DEMO_DAY, daySegment } from './chartAddress';
export { trendAddress } from './trendAddress';
