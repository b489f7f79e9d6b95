import { expect, test } from 'vitest';
import type { FaceSlot } from '#/screens/face/requests';
import { familySlots } from './familySlots';

const face = (id: number, name: string, isStudentSelf = false): FaceSlot => ({
  ...{ id, name, isStudentSelf },
  ...{ faceUrl: `${id}.jpg`, status: 1 },
});
const filledSlots = (faces: FaceSlot[]) =>
  familySlots(faces).flatMap(({ id, name }, index) => (id ? [`${index} ${name} ${id}`] : []));

test('each face is shown in the slot of its relation', () => {
  const relations = '学生本人 爸爸 妈妈 爷爷 奶奶 外公 外婆 其他 其他2';
  expect(
    familySlots([])
      .map(({ name }) => name)
      .join(' '),
  ).toBe(relations);
  expect(filledSlots([face(1, '其他2'), face(2, '爸爸'), face(3, '姑母'), face(4, '妈妈'), face(5, '妈妈')])).toEqual([
    '1 爸爸 2',
    '2 妈妈 4',
    '8 其他2 1',
  ]);
});

test.each([
  ['without a name', [face(1, '')]],
  ['marked as such', [face(2, '学生本人'), face(1, '李沐辰', true)]],
  ['the last of several', [face(2, '', true), face(1, '')]],
  ['by its name alone', [face(1, '学生本人')]],
])("the child's own face is recognised: %s", (_, faces) => {
  expect(filledSlots(faces)).toEqual(['0 学生本人 1']);
});
