import { expect, test, vi } from 'vitest';
import { createBackKey } from './backKeyStack';

/** Two root views, one above the other, and the phone's key. */
function twoViews() {
  let key = () => false;
  const onBackKey = createBackKey((press) => {
    key = press;
    return { remove() {} };
  });
  const visible = new Set<string>();
  const press = { below: vi.fn(), above: vi.fn() };
  const open = (view: keyof typeof press) => onBackKey(() => visible.has(view), press[view]);
  return { key: () => key(), visible, press, open };
}

test('the back key works in the root view that the user sees, and in none while another one is opening', () => {
  const { key, visible, press, open } = twoViews();
  visible.add('below');
  open('below');
  open('above');
  expect(key()).toBe(true);
  expect(press.below).toHaveBeenCalledOnce();
  visible.clear();
  expect(key()).toBe(false);
  expect(press.above).not.toHaveBeenCalled();
});

test('if the host never reports which root view is visible, the back key works in the newest one', () => {
  const { key, press, open } = twoViews();
  open('below');
  const close = open('above');
  expect(key()).toBe(true);
  expect(press.above).toHaveBeenCalledOnce();
  close();
  expect(key()).toBe(true);
  expect(press.below).toHaveBeenCalledOnce();
});
