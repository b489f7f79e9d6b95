const formats: Record<string, string> = {
  year: 'YYYY',
  month: 'YYYY-MM',
  week: 'YYYY-w',
  hour: 'YYYY-MM-dd hh',
  minute: 'YYYY-MM-dd hh:mm',
  second: 'YYYY-MM-dd hh:mm:ss',
  'week-day': 'w-d',
};

/** The mobile site's date format for a precision. Date libraries give some of these letters another meaning. */
export const getFormat = (precision: string) => formats[precision] ?? 'YYYY-MM-dd';
