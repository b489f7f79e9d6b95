import type { GestureResponderEvent } from 'react-native';
import { expect, test } from 'vitest';
import { coverLastPress, isSecondTap, isStraySecondTap, lastPress } from './doubleTap';

const tap = (control: string, timestamp: number, pageX = 100, rest = {}) =>
  isStraySecondTap({
    currentTarget: control,
    nativeEvent: { pageX, pageY: 50, timestamp, ...rest },
  } as unknown as GestureResponderEvent);

test('the second tap of a double tap can press the same control again, but not one that has appeared there since', () => {
  const taps = [
    tap('plus', 1000),
    tap('plus', 1100), // a stepper counts both
    tap('next row', 1300),
    tap('next row', 1500), // some people tap three or four times
    tap('other thumb', 1510, 160),
    tap('next row', 1700),
    tap('later', 2100),
    tap('browser says single', 2200, 100, { detail: 1 }),
  ];
  expect(taps).toEqual([false, false, true, true, false, false, false, false]);
});

test('both taps of a double tap count as one press, even at the two ends of a wide button', () => {
  const [first, second, other, later] = [
    tap('save', 3000) || lastPress(),
    tap('save', 3200, 180) || lastPress(),
    tap('edit', 3300, 300) || lastPress(),
    tap('edit', 3900, 300) || lastPress(),
  ];
  expect(second).toBe(first);
  expect(new Set([first, other, later]).size).toBe(3);
});

test('a second tap on a control that has been covered since the first tap is ignored', () => {
  expect(tap('open', 5000)).toBe(false);
  coverLastPress();
  expect(tap('open', 5200)).toBe(true);
  expect(tap('open', 5600)).toBe(false);
});

test('the second of two taps is recognised by the time of the touch, not by when a busy phone reports it', () => {
  const taps = [10_000, 10_200, 10_600].map((time) => [tap('title', time), isSecondTap()]);
  expect(taps).toEqual([
    [false, false],
    [false, true],
    [false, false],
  ]);
  tap('title', 10_700);
  isStraySecondTap({ currentTarget: 'title' } as unknown as GestureResponderEvent); // a press by keyboard
  expect(isSecondTap()).toBe(false);
});
