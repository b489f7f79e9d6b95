import { afterEach, expect, test, vi } from 'vitest';
import { openOnce } from './openOnce';

afterEach(() => vi.useRealTimers());

test('a second tap opens nothing, and a picker that never answers doesn’t block the next one', async () => {
  vi.useFakeTimers();
  const answers: ((answer: string) => void)[] = [];
  const open = openOnce(() => new Promise<string>((answer) => answers.push(answer)));

  const first = open();
  expect(await open()).toBeUndefined();
  answers[0]?.('picked');
  expect(await first).toBe('picked');

  void open(); // opens at once, since the first has returned; this one never returns
  vi.advanceTimersByTime(1000);
  void open();
  expect(answers).toHaveLength(3);
});
