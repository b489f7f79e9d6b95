import { themeColors } from '#/theme';
import { cleanHtml } from '#/utils/cleanHtml';
import { html } from '#/utils/html';

/** An HTML page with a title and a rich text, as wide as the phone. */
export const introductionPage = (title: string, content: string) =>
  String(html`<style>
body { margin: 0; padding: 0 15px 15px; font: 16px/1.5 system-ui, sans-serif; color: #333; overflow-wrap: anywhere; }
h1 { margin: 20px 0 10px; font-size: 24px; }
a { color: ${themeColors.accentText}; text-decoration: none; }
#content * { box-sizing: border-box; max-width: 100%; margin: 0; padding: 0; }
#content > * + * { margin-top: 8px; }
#content :is(h1, h2, h3) { font-size: 18px; }
#content :is(ul, ol) { padding-left: 1.5em; }
#content :is(img, video) { height: auto; }
</style>
<h1>${title}</h1>
<div id="content">${cleanHtml(content)}</div>`);
