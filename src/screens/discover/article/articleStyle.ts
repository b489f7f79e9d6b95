import { themeColors } from '#/theme';
import { isToviBaby } from '#/utils/build';
import { html } from '#/utils/html';

const { primary200, primary400, primaryColor3C, accentText, textColor } = themeColors;
const filled = isToviBaby ? primary200 : primaryColor3C;

export const articleStyle = html`<style>
* { box-sizing: border-box; }
::-webkit-scrollbar { display: none; }
body { margin: 0; padding: 16px; background: #fff; color: #333; font: 16px/1.6 system-ui, sans-serif; overflow-wrap: anywhere; }
button { border: 0; padding: 0; background: none; color: inherit; font: inherit; cursor: pointer; touch-action: manipulation; -webkit-tap-highlight-color: transparent; }
h1 { margin: 0; font-size: 20px; }
h2 { margin: 24px 0 12px; font-size: 18px; }
svg { flex: none; vertical-align: -4px; }
.quiet { margin: 4px 0; color: #999; font-size: 13px; }
.row, .tags, .file, h3 { display: flex; align-items: center; gap: 8px; }
.tags { flex: 1; flex-wrap: wrap; gap: 4px; }
.tags span { padding: 1px 8px; border-radius: 10px; background: #f5f5f5; color: #666; font-size: 12px; }
[data-mark] { display: grid; place-items: center; width: 40px; height: 40px; color: #666; }
[data-mark] svg { width: 24px; height: 24px; }
[data-mark][aria-checked=false] svg:last-child, [data-mark][aria-checked=true] svg:first-child { display: none; }
[data-mark=like][aria-checked=true] { color: #ff6767; }
[data-mark=collect][aria-checked=true] { color: #ffb600; }
#tabs { position: sticky; top: 0; z-index: 1; display: flex; gap: 24px; margin: 0 -16px; padding: 0 16px; background: #fff; }
#tabs button { height: 44px; }
#tabs [aria-selected=true] { font-weight: bold; background: linear-gradient(90deg, ${primary400}, transparent) 0 36px / 100% 4px no-repeat; }
#files, #task { scroll-margin-top: 60px; }
/* No element of the article can cover the page's own buttons. */
#content { position: relative; z-index: 0; contain: paint; overflow-x: auto; }
#content * { max-width: 100%; }
#content :is(img, video) { height: auto; }
/* A table with many columns scrolls sideways: otherwise its columns would be too narrow to read. */
#content :is(td, th) { min-width: 3em; }
#content a { color: ${accentText}; }
h3 { margin: 8px 0; font-size: 15px; }
:is(h3, .file) img { width: 28px; height: 28px; }
.file { min-height: 52px; font-size: 14px; }
.file > span { flex: 1; }
.file > div { display: flex; flex: none; gap: 8px; margin-left: auto; }
.file button { min-height: 40px; }
/* On the narrowest phones the buttons are below the name, which would otherwise have only a few characters in a line. */
@media (max-width: 359px) { .file { flex-wrap: wrap; row-gap: 0; margin-bottom: 12px; } .file > span { flex-basis: 60%; } }
.filled { display: flex; align-items: center; gap: 4px; padding: 0 10px; border-radius: 20px; background: ${filled}; color: ${textColor}; font-size: 12px; }
.plain { padding: 8px; color: ${accentText}; }
.box { margin: 0; padding: 12px; border-radius: 8px; background: #f7f9ff; white-space: pre-wrap; }
.publish { display: block; margin: 20px auto 8px; padding: 10px 28px; border-radius: 24px; background: linear-gradient(90deg, ${primary400}, ${primary200}); color: ${textColor}; font-weight: bold; animation: pulse 1.5s infinite; }
@keyframes pulse { 50% { transform: scale(1.1); } }
@media (prefers-reduced-motion: reduce) { .publish { animation: none; } }
.tip { text-align: center; }
#discover-detail-ad-space { height: 0; overflow: hidden; }
footer { margin-top: 24px; color: #999; font-size: 12px; text-align: center; }
</style>`;
