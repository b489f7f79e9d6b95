import { expect, it } from 'vitest';
import {
  blankWeek,
  changeDay,
  copyPlan,
  editPlan,
  formOf,
  mergePlans,
  type Plan,
  problemOf,
  readPlan,
  switchType,
} from './plan';

const days = blankWeek().map((day, index) => (index === 6 ? [{ name: '上午', content: '包饺子' }] : day));
const text = { id: 1, type: 1, content: days, img: '' };
const picture = { id: 1, type: 2, content: [], img: 'a.png' };

it.each([
  ['a text plan', text, 1, 1],
  ['a picture plan', picture, 2, 2],
  ['no plan', {}, 0, 1],
  ['a plan without an id', { ...text, id: 0 }, 0, 1],
  ['a text plan without texts', { ...text, content: [] }, 0, 1],
  ['a picture plan without pictures', { ...picture, img: '' }, 0, 0],
])('the type in which a plan is shown and edited: %s', (_, answer, shownType, editedType) => {
  expect(readPlan(answer).type).toBe(shownType);
  expect(editPlan(answer).type).toBe(editedType);
  expect(editPlan(answer).days).toHaveLength(editedType === 1 ? 7 : 0);
});

it('saves a week that has texts or pictures', () => {
  const week = { classId: 5, startDate: '2024-12-30' };
  expect(readPlan(picture).pictures).toEqual(['a.png']);
  expect(problemOf(readPlan(text))).toBeUndefined();
  expect(formOf(readPlan(text), week)).toEqual({ ...week, type: 1, content: days });
  expect(formOf({ type: 2, days, pictures: ['a.png', 'b.png'] }, week)).toEqual({
    ...week,
    type: 2,
    content: days,
    img: 'a.png,b.png',
  });
});

it('refuses an empty week', () => {
  expect(problemOf(editPlan({}))).toBe('你还没有填写任何活动内容');
  expect(problemOf(readPlan({}))).toBe('你还没有填写任何活动内容');
  expect(problemOf({ type: 2, days, pictures: [] })).toBe('你还没有上传任何图片');
});

it('keeps the texts when the plan is switched to pictures, and the pictures when it is switched to texts', () => {
  const asText = readPlan(text);
  const asPictures = copyPlan(asText, readPlan(picture));
  expect(asPictures).toEqual({ type: 2, days, pictures: ['a.png'] });
  expect(switchType(asPictures)).toEqual({ type: 1, days, pictures: ['a.png'] });
  expect(switchType(switchType(asPictures))).toEqual(asPictures);
  expect(switchType(readPlan(picture)).days).toEqual(blankWeek());
  expect(copyPlan(asPictures, asText)).toEqual({ type: 1, days, pictures: ['a.png'] });
});

it('changes one day', () => {
  const plan: Plan = { type: 1, days: blankWeek(), pictures: [] };
  const changed = changeDay(plan, 1, () => days[6] ?? []);
  expect(changed.days.map((day) => day.length)).toEqual([2, 1, 2, 2, 2, 2, 2]);
  expect(plan.days[1]).toHaveLength(2);
});

it('merges the user’s days with those that a colleague has saved meanwhile, and reports conflicts', () => {
  const saved = editPlan({});
  const day = (content: string) => () => [{ name: '上午', content }];
  const latest = changeDay(saved, 1, day('滑滑梯'));
  const { plan, hasConflicts } = mergePlans(changeDay(saved, 0, day('包饺子')), saved, latest);
  expect(hasConflicts).toBe(false);
  expect(plan.days.slice(0, 2).map(([first]) => first?.content)).toEqual(['包饺子', '滑滑梯']);
  expect(mergePlans(changeDay(saved, 1, day('包饺子')), saved, latest).hasConflicts).toBe(true);

  const edited = changeDay(saved, 0, day('包饺子'));
  expect(mergePlans(edited, saved, readPlan(picture))).toEqual({ plan: edited, hasConflicts: true });
  expect(mergePlans(saved, saved, readPlan(picture))).toEqual({ plan: readPlan(picture), hasConflicts: false });
});
