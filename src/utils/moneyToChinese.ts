import { readDecimal } from './money';

const numerals = '零壹贰叁肆伍陆柒捌玖';
const places = ['元', '拾', '佰', '仟', '万', '拾', '佰', '仟', '亿', '拾'];

/** A yuan amount in the numerals used in contracts, such as "壹元整". "" above 9999999999.99, undefined if it isn't a number. */
export function moneyToChinese(amount?: number | string | null) {
  const value = readDecimal(String(amount).replace(/[, ]/g, '').replace('￥', ''));
  if (!value) return undefined;
  const [yuan = '', decimals = ''] = value.abs().toFixed().split('.');
  if (yuan.length > places.length) return '';
  const text = (yuan === '0' ? '零元' : writeYuan(yuan)) + writeDecimals(decimals);
  return (value.lt(0) ? '负' : '') + text + (text.endsWith('分') ? '' : '整');
}

function writeYuan(digits: string) {
  const written = [...digits].map((digit, index) => {
    const place = digits.length - 1 - index;
    const isNamed = digit !== '0' || place % 4 === 0;
    return numeral(digit) + (isNamed ? places[place] : '');
  });
  return dropZeros(written.join(''));
}

function writeDecimals([tenths = '0', hundredths = '0']: string) {
  return dropZeros(`${numeral(tenths)}角${numeral(hundredths)}分`);
}

function numeral(digit: string) {
  return numerals.charAt(Number(digit));
}

const shorter = { 零零: '零', 零亿: '亿', 亿万: '亿', 零万: '万', 零元: '元', 零角: '', 零分: '' };

function dropZeros(text: string): string {
  const result = Object.entries(shorter).reduce((before, [from, to]) => before.replace(from, to), text);
  return result === text ? text : dropZeros(result);
}
