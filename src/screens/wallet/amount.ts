/** Cleans an amount in yuan that is typed or pasted: two decimals at most, and `digits` digits before them. */
export function typedAmount(text: string, digits: number) {
  // Some keyboards write "," or "。" as the decimal point: without it the amount would be ten times as high. A "," before three
  // digits separates thousands.
  const narrow = text.normalize('NFKC'); // Chinese keyboards may write full-width digits
  const plain = narrow.replace(/。|,(?=\d{0,2}$)/g, '.').replace(/[^\d.]/g, '');
  const [, whole = '', point = '', decimals = ''] = plain.match(/^(\d*)(\.?)(\d*)/) ?? [];
  return whole.replace(/^0+(?=\d)/, '').slice(0, digits) + point + decimals.slice(0, 2);
}

/** Whether the text is an amount above 0: "12." is one, ".5" and "0.00" aren't. */
export const isAmount = (text: string) => /^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text) && Number(text) > 0;
