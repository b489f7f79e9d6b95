/** Shortens a count for a small space: 12345 becomes "1.2万", and 0 becomes "". */
export function formatNumber(count?: number | string | null) {
  const number = Number(count);
  return number > 10000 ? `${(number / 10000).toFixed(1)}万` : number || '';
}

/** 0 if `part` or `total` is missing, or `total` is 0. */
export function percentage(part?: number, total?: number) {
  const rate = (100 * Number(part)) / Number(total);
  return Number.isFinite(rate) ? rate : 0;
}
