import { expect, test } from 'vitest';
import { useClassPickerStore } from './useClassPickerStore';
import { userStore } from './userStore';

test('a class stays chosen until somebody else signs in', () => {
  userStore.setState({ instId: '1', userId: '7' });
  useClassPickerStore.getState().setClass({ classId: 5, className: '小一班' });
  userStore.setState({ instId: '1', userId: '7', Authorization: 'renewed' });
  expect(useClassPickerStore.getState()).toMatchObject({ classId: 5, className: '小一班' });
  userStore.setState({ instId: '2', userId: '7' });
  expect(useClassPickerStore.getState()).toMatchObject({ classId: '', className: '' });
});
