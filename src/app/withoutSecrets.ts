/**
 * Removes the user's token from a report, wherever it occurs, and the query of every address, which can hold signatures, names
 * and phone numbers.
 */
export function withoutSecrets<Report>(report: Report, token: string): Report {
  const text = JSON.stringify(report);
  return JSON.parse(
    (token ? text.replaceAll(JSON.stringify(token).slice(1, -1), '[token]') : text)
      .replace(/(\w:\/\/[^\s"\\?]*)\?[^\s"\\]*/g, '$1')
      .replace(/\?[\w%.[\]-]+=[^\s"\\]*/g, ''),
  );
}
