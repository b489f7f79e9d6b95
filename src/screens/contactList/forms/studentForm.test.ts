import { expect, it, vi } from 'vitest';
import { cardDrafts } from '#/screens/contactList/fields/cards';
import { checkStudent, newStudent } from './studentForm';

vi.mock('#/services/requestClient', () => ({}));

const [parent] = newStudent('2026-12-01').parentList;
const contact = { ...parent, name: '王芳', mobile: '13912340001' } as NonNullable<typeof parent>;
const validStudent = { ...newStudent('2026-12-01'), name: '李沐辰', classId: 101, parentList: [contact] };

it.each([
  [{}, undefined],
  [{ name: '', classId: '' }, '请输入姓名'],
  [{ classId: '', parentList: [{ ...contact, name: '' }] }, '请选择班级'],
  [{ parentList: [contact, { ...contact, mobile: '1391234000' }] }, '请检查联系人2的手机号码格式或姓名是否正确'],
  [{ parentList: [{ ...contact, relation: '' }] }, '请检查联系人1的手机号码格式或姓名是否正确'],
  [{ parentList: [contact, contact, contact] }, '手机号码13912340001,13912340001重复了！'],
  [{ cards: cardDrafts([' ', 'AB12', ' 12']) }, '卡号必须由字母或数字组成,考勤卡号3格式错误'],
])('reports the first problem of a student with %j', (edit, problem) => {
  expect(Object.values(checkStudent({ ...validStudent, ...edit })).find(Boolean)).toBe(problem);
});
