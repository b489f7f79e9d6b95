/** What an amount in yuan becomes while it is typed or pasted: two decimals, no more digits before them than `digits`. */
export function typedAmount(text: string, digits: number) {
  // A lost point would make ten times as much of it: some keyboards have another one, which also parts thousands.
  const narrow = text.normalize('NFKC'); // a Chinese keyboard may write wide digits
  const plain = narrow.replace(/。|,(?=\d{0,2}$)/g, '.').replace(/[^\d.]/g, '');
  const [, whole = '', point = '', decimals = ''] = plain.match(/^(\d*)(\.?)(\d*)/) ?? [];
  return whole.replace(/^0+(?=\d)/, '').slice(0, digits) + point + decimals.slice(0, 2);
}

/** Whether it says how much: "12." does, ".5" and "0.00" don't. */
export const isAmount = (text: string) => /^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text) && Number(text) > 0;
