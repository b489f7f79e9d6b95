/*
 * Checks that the keys of `pictures` and the icons of both roles' tasks yield drawings, and that
 * an unknown path yields undefined.
 */
import { expect, test } from 'vitest';
import { tasksOf } from '../features/point/taskTable.ts';
import { fileAt, pictures } from './files.ts';

test('the preview can draw every picture that the app refers to by its path', () => {
  const tasks = [...tasksOf('parent'), ...tasksOf('teacher')];
  const icons = tasks.map(({ taskId }) => `/production/app/point/taskIcon/${taskId}.png`);
  // Only a string counts as drawn: JSON data would be an object, a failed lookup undefined.
  const missing = [...Object.keys(pictures), ...icons].filter((path) => typeof fileAt(path) !== 'string');
  expect(missing).toEqual([]);
  expect(fileAt('/production/app/logo/misspelt.png')).toBeUndefined();
});
