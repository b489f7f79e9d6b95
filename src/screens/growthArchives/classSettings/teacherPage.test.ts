/*
 * Checks the functions that convert the teachers' page between its stored, shown and saved forms,
 * without rendering anything.
 */
import { describe, expect, it, test } from 'vitest';
import { filledFields } from '#/screens/growthArchives/template/filledFields';
import { noTeachers, pageData, teacherField, teachersToSave } from './teacherPage';

describe('the teachers of a class', () => {
  it('have default texts where nothing has been saved', () => {
    // Empty strings count as not filled in, so only `name` survives and the placeholders cover the
    // rest.
    const stored = { tmpType: 1, name: '王老师', avatar: '', intro: '', name2: '' } as const;
    expect({ ...noTeachers, ...filledFields(stored, noTeachers) }).toEqual({ ...noTeachers, name: '王老师' });
    expect(filledFields(undefined, noTeachers)).toEqual({});
  });

  it('are shown and saved only as many as the template has', () => {
    // The first teacher still has the default picture, so the page is expected to get the square
    // one in its place.
    const two = { ...noTeachers, tmpType: 2, name2: '李老师' } as const;
    expect(pageData(two)).toEqual({
      type: 'myTeacher2',
      name: '老师名字',
      avatar: noTeachers.avatar2,
      intro: '这里是老师简介',
      name2: '李老师',
      avatar2: noTeachers.avatar2,
      intro2: '这里是老师简介',
    });
    // The square picture is for display only: what is saved keeps the avatar from the form.
    const saved = teachersToSave(two);
    expect(saved).toMatchObject({ tmpType: 2, staffAvatar: noTeachers.avatar, staffName2: '李老师' });
    expect(saved).not.toHaveProperty('staffName3');
    // Comparing the whole list of keys also proves that nothing of the second or third teacher
    // slips in.
    expect(Object.keys(teachersToSave(noTeachers))).toEqual(['tmpType', 'staffName', 'staffAvatar', 'intro']);
  });
});

// The undefined cases differ: "2-5" lies beyond the last element 4 of its page, "3-1" is in range
// but has no field, "8-2" names an unknown page, and the empty text has no number after a dash.
test.each([
  ['2-2', 'avatar'],
  ['3-5', 'name2'],
  ['4-8', 'avatar3'],
  ['4-10', 'intro3'],
  ['2-5', undefined],
  ['3-1', undefined],
  ['8-2', undefined],
  ['', undefined],
])('element "%s" of the template shows the field %s', (element, field) => expect(teacherField(element)).toBe(field));
