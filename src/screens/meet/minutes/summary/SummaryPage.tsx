import { WebView } from '#/device/webView';
import { markdownToHtml } from './markdown';

/** A summary, read-only. It scrolls by itself. */
export const SummaryPage = ({ text }: { text: string }) => (
  <WebView source={{ html: summaryStyle + (markdownToHtml(text) || '会议内容较短，没有生成智能总结') }} />
);

/** For both reading and editing. */
export const summaryStyle = `<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  body { margin: 0; padding: 12px; font: 16px/1.6 -apple-system, system-ui; color: #333; overflow-wrap: anywhere }
  h1, h2, h3, h4, h5, h6 { margin: .4em 0; font-size: 1.1em }
  h1 { font-size: 1.3em }
  h2 { font-size: 1.2em }
  div:has(> br:only-child) { line-height: .8 }
  ul, ol { margin: 0; padding-left: 1.6em }
  img { max-width: 100%; height: auto }
</style>`;
