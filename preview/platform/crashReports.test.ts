/*
 * Feeds `crashReport` a report whose items end in both ways: at a line break, or after a stated
 * `length`.
 */
import { expect, test } from 'vitest';
import type { PlatformRequest } from './core/request.ts';
import { crashReport } from './crashReports.ts';

test('a crash report is listed with its text, but its screenshot only with name and size', () => {
  // Two of these bytes are 10, a line break, so the picture stays whole only if its end comes from
  // `length`: 5.
  const picture = Buffer.from([137, 10, 10, 0, 255]);
  const text = (...lines: object[]) => Buffer.from(lines.map((line) => `${JSON.stringify(line)}\n`).join(''));
  const request = {} as PlatformRequest;
  crashReport(
    request,
    Buffer.concat([
      text({ event_id: '1' }, { type: 'event' }, { message: '出错了', user: { id: '1035' } }),
      text({ type: 'attachment', length: 5, filename: 'screenshot.png' }),
      picture,
      Buffer.from('\n'),
      text({ type: 'session', length: 13 }, { status: 1 }),
    ]),
  );
  expect(request.body).toEqual([
    { type: 'event', message: '出错了', user: { id: '1035' } },
    { type: 'attachment', filename: 'screenshot.png', size: 5 },
    { type: 'session', status: 1 },
  ]);
});
