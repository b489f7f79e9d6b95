/** Seconds as minutes and seconds: 75 is "1:15". */
export function formatTime(seconds: number) {
  const whole = Math.floor(seconds || 0);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}
