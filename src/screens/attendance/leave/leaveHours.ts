/** A leave's minutes as hours, cut to three digits: 100 are 1.66, 1000 are 16.6. */
export function leaveHours(minutes = 0) {
  const hours = minutes / 60;
  return hours < 1000 ? Number(String(hours).slice(0, 4)) : Math.trunc(hours);
}
