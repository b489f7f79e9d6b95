/** HTML from outside as a page as wide as the phone, in which only scripts of the given source run, and nothing is sent. */
export const closedHtml = (html: string, scriptSource: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="script-src ${scriptSource}; form-action 'none'">
${html}`;
