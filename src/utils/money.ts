import Big from 'big.js';

/** Fen or yuan, as a number or a string. A missing or unreadable amount, such as a half-typed one, counts as 0. */
export type Amount = number | string | null | undefined;

export function convertPriceFromCentToYuan(fen: Amount) {
  const amount = Number(fen);
  return amount ? (amount / 100).toFixed(2) : 0;
}

/** Takes yuan and returns fen, despite its name. */
export function convertPriceFromCentToFen(yuan: Amount) {
  return toDecimal(yuan).times(100).toNumber();
}

/** Two yuan amounts. */
export function addYPrices(a: Amount, b: Amount) {
  return twoDecimals(toDecimal(a).plus(toDecimal(b)));
}

/** Two fen amounts; the difference in yuan. */
export function subtractPrices(a: Amount, b: Amount) {
  return twoDecimals(toDecimal(a).minus(toDecimal(b)).div(100));
}

/** A fen price; the total in yuan. */
export function calculatePrice(price: Amount, count: Amount) {
  return twoDecimals(toDecimal(price).times(toDecimal(count)).div(100));
}

/** A yuan price; the total in yuan. */
export function calculateYPrices(price: Amount, count: Amount) {
  return twoDecimals(toDecimal(price).times(toDecimal(count)));
}

/** Divides a fen amount into equal parts; returns one part in yuan. */
export function dividePrices(a: Amount, b: Amount) {
  const parts = toDecimal(b);
  return twoDecimals(parts.eq(0) ? parts : toDecimal(a).div(parts).div(100));
}

export function readDecimal(amount: Amount) {
  try {
    return new Big(amount ?? '');
  } catch {
    return undefined;
  }
}

function toDecimal(amount: Amount) {
  return readDecimal(amount) ?? new Big(0);
}

function twoDecimals(amount: Big) {
  return amount.toNumber().toFixed(2);
}
