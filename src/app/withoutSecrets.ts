/**
 * A report without the user's token, which may hide anywhere in it, and without the query of any address: there stand
 * signatures, names and numbers.
 */
export function withoutSecrets<Report>(report: Report, token: string): Report {
  const text = JSON.stringify(report);
  return JSON.parse(
    (token ? text.replaceAll(JSON.stringify(token).slice(1, -1), '[token]') : text)
      .replace(/(\w:\/\/[^\s"\\?]*)\?[^\s"\\]*/g, '$1')
      .replace(/\?[\w%.[\]-]+=[^\s"\\]*/g, ''),
  );
}
