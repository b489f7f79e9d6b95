/**
 * Puts HTML from outside into a page as wide as the phone. Only scripts that `scriptSource` allows run, and forms can't be
 * sent. Without a tap on a link the page opens nothing, neither another page nor another app.
 */
export const isolatedHtml = (html: string, scriptSource: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="script-src ${scriptSource}; form-action 'none'; frame-src 'none'; object-src 'none'">
${withoutHttpEquiv(html)}`;

/** Disables `<meta http-equiv>`, which can for example redirect to another page after a second. */
const withoutHttpEquiv = (html: string) => html.replace(/http-equiv/gi, 'data-removed');
