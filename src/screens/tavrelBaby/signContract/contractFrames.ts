import { settings } from '#/settings';
import { brandName } from '#/utils/build';
import { type Html, html } from '#/utils/html';
import { isUrl } from '#/utils/text';

// The HTML frame of all contracts. Their texts use `h1` for the title, `h2` for a heading and `p` for a clause, and these
// classes: "number", "party", "preamble" and "table" at the beginning, "section" for a heading in print, and "small".

type Line = readonly [label: string, text?: string | number | Html];

/** The lines at the end of a contract in which a party gives its data. */
export const signatureLines = (lines: readonly Line[]) =>
  lines.map(([label, text]) => html`<div class="line">${label}${text}</div>`);

/** Where party A signs: empty until there is a signature. */
export const signature = (address?: string) => html`<img class="signature" src="${isUrl(address) ? address : ''}">`;

const provider = settings.contractPartyB;

const closing = html`<div class="closing">
<div>欢迎贵园成为“${brandName}”服务平台的专属客户！我们将为贵园创建“${brandName}企微服务群”，由总部在线客服远程服务，当地销售人员上门服务。请扫码添加${brandName}客服主管“${provider.serviceAccountName}”的服务号，或在签约后由销售人员现场建群。</div>
<img src="${provider.serviceQrImage}">
</div>`;

const head = (style: Html, viewport: Html | string = '') => html`<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="X-UA-Compatible" content="IE=edge,chrome=1">
<meta name="renderer" content="webkit">
${viewport}
<style>${style}</style>
</head>`;

/** A blank contract, to be read on a phone. */
export const previewFrame = (text: Html, [partyA, partyB]: readonly [Html[], Html[]]) =>
  html`${head(previewStyle, html`<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">`)}
<body>${text}
<div class="side">${partyA}</div>
<div class="side">${partyB}</div>
${closing}</body></html>`;

/** A contract with its order's data, to be signed and printed. It has two pages, each with one half of a seal. */
export const printFrame = (
  [first, second]: readonly [Html, Html],
  [linesOfA, linesOfB]: readonly [Html[], Html[]],
) => html`${head(printStyle)}
<body>
<div class="page">${first}<img class="sealLeft" src="${provider.pagingSealLeftImage}"></div>
<div class="page">
<div class="clauses">${second}<img class="sealRight" src="${provider.pagingSealRightImage}"></div>
<div class="sides">
<div class="side">${linesOfA}</div>
<div class="side">${linesOfB}<img class="seal" src="${provider.companySealImage}"></div>
</div>
</div>
${closing}</body></html>`;

/** `pre-wrap` keeps two spaces in a text. */
const common = html`h2, p { white-space: pre-wrap; }
table { width: 100%; border-collapse: collapse; }
th, td { border: 1px solid #333; font-weight: normal; }
td { text-align: center; }`;

const previewStyle = html`html { font: 62.5% arial, sans-serif; }
body { margin: 0; background: #fff; }
h1, h2, p, .center, .number, .party, .line, .closing div { margin: 0; font-size: 4vw; }
h1, .center { text-align: center; }
.number { text-align: right; }
p { padding: 0 2vw; line-height: 2em; text-align: left; text-indent: 2em; }
.number, .party, h2 { padding: 0 2vw; line-height: 2em; }
.preamble { line-height: 2.8em; }
.small { font-size: 3vw; line-height: normal; }
${common}
th, td { padding: 2vw 0; font-size: 3vw; }
.side { float: left; width: 100%; box-sizing: border-box; padding: 3vw 2vw 0; }
.line { margin-bottom: 10px; }
.closing { clear: both; padding: 3vw; text-align: center; }
.closing div { text-align: left; }
.closing img { width: 40vw; }`;

const printStyle = html`html { overflow-x: hidden; }
html, body { width: 100%; margin: 0; padding: 0; font-family: arial, sans-serif; background: #fff; overflow-wrap: break-word; }
h1 { margin: 20px 0; font-size: 26px; text-align: center; }
.number, .party { padding: 0 20px; font-size: 16px; }
.number { text-align: right; }
.party { padding-bottom: 10px; }
.number + .party { padding-bottom: 8px; }
p { margin: 0; padding: 0 20px 5px; font-size: 14px; line-height: 2em; text-indent: 2em; }
.preamble { font-size: 16px; }
h2, .section { margin: 0; padding: 0 20px 5px; font-size: 18px; line-height: 1.6; text-indent: 0; }
.center { margin: 0; font-size: 24px; text-align: center; }
.table { padding: 0 2vw 10px; }
${common}
th, td { padding: 10px 0; font-size: 16px; }
.page { position: relative; overflow: hidden; }
.page + .page { break-before: page; }
h2 { break-after: avoid; }
.sides, .closing { break-inside: avoid; }
.clauses { position: relative; padding: 20px 0; }
.sides { overflow: hidden; padding: 20px 0; }
.side { position: relative; float: left; width: 50%; box-sizing: border-box; padding: 0 20px 0 40px; }
.side + .side { float: right; padding: 0 40px 0 0; }
.line { margin-bottom: 10px; font-size: 16px; }
.signature { width: 100px; vertical-align: middle; }
.sealLeft, .sealRight { position: absolute; width: 75px; height: 150px; }
.sealLeft { top: 100px; right: 0; }
.sealRight { top: 200px; right: 10px; }
.seal { position: absolute; top: 50px; left: 50px; width: 150px; height: 150px; }
.closing { padding: 0 20px; text-align: center; }
.closing div { margin-bottom: 30px; font-size: 16px; text-align: left; }
.closing img { width: 150px; }
/* To be read on a phone before it is signed. */
@media screen and (max-width: 600px) {
  .side, .side + .side { float: none; width: 100%; padding: 0 20px 10px; }
  th, td { font-size: 13px; }
  .center { font-size: 18px; }
}`;
