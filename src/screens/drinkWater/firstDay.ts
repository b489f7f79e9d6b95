/** Nothing was counted before. */
export const firstDay = '2022-01-01';
