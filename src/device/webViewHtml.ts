/**
 * HTML from outside as a page as wide as the phone, in which only scripts of the given source run, and nothing is sent. It
 * opens nothing by itself, neither another page in its place nor another app: that takes a tap on a link.
 */
export const closedHtml = (html: string, scriptSource: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="script-src ${scriptSource}; form-action 'none'; frame-src 'none'; object-src 'none'">
${withoutOrders(html)}`;

/** An element that orders the browser about, as to go on to another page after a second, does so by this attribute. */
const withoutOrders = (html: string) => html.replace(/http-equiv/gi, 'data-order');
