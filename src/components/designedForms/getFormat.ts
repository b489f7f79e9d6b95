const formats: Record<string, string> = {
  year: 'YYYY',
  month: 'YYYY-MM',
  week: 'YYYY-w',
  hour: 'YYYY-MM-dd hh',
  minute: 'YYYY-MM-dd hh:mm',
  second: 'YYYY-MM-dd hh:mm:ss',
  'week-day': 'w-d',
};

/** How the mobile site writes a date of that precision. Date libraries read some of these letters otherwise. */
export const getFormat = (precision: string) => formats[precision] ?? 'YYYY-MM-dd';
