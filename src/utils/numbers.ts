/** A count for a small place: 12345 becomes "1.2万", and 0 nothing. */
export function formatNumber(count?: number | string | null) {
  const number = Number(count);
  return number > 10000 ? `${(number / 10000).toFixed(1)}万` : number || '';
}

/** 0 where there is nothing to compare with. */
export function percentage(part?: number, total?: number) {
  const rate = (100 * Number(part)) / Number(total);
  return Number.isFinite(rate) ? rate : 0;
}
