import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { baseOf, isOpen, stateText } from './serviceState';

const unix = (time: string) => dayjs(time).unix();
const now = dayjs('2026-11-30 18:00').valueOf();

test.each([
  ['never opened', 1, 0, '未开通', '2026-11-29'],
  ['open', 2, unix('2026-12-08'), '生效中（2026-12-08）', '2026-12-08'],
  ['over for less than a day', 3, unix('2026-11-29 20:00'), '生效中（2026-11-29）', '2026-11-29'],
  ['over for more than a day', 3, unix('2026-11-29 12:00'), '已过期2026-11-29', '2026-11-29'],
  ['over for months', 3, unix('2026-05-01'), '已过期2026-05-01', '2026-11-29'],
])('the state and the renewal start of a service that is %s', (_, activationStatus, expirationTime, text, base) => {
  const service = { activationStatus, expirationTime };
  expect(stateText(service, isOpen(service, now))).toBe(text);
  expect(dayjs.unix(baseOf(service, now)).format('YYYY-MM-DD')).toBe(base);
});
