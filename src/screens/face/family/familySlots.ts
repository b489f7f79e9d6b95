import type { FaceSlot } from '#/screens/face/requests';
import { relationsFilter } from '#/utils/codeTables';

type Faces = readonly FaceSlot[];

const emptySlot = (name: string, isStudentSelf = false): FaceSlot => ({
  id: null,
  faceUrl: '',
  status: 0,
  name,
  isStudentSelf,
});

const OWN = '学生本人';
const relatives = [...[1, 2, 3, 4, 5, 6].map(relationsFilter), '其他', '其他2'];

/** The slot with the child's own face, or an empty slot. */
export function ownSlot(faces: Faces): FaceSlot {
  const marked = faces.findLast(({ name, isStudentSelf }) => !name || isStudentSelf);
  return { ...(marked ?? faces.find(({ name }) => name === OWN) ?? emptySlot(OWN, true)), name: OWN };
}

/** One slot for each member of the family, the child first. Faces of other relatives are left out. */
export const familySlots = (faces: Faces) => [
  ownSlot(faces),
  ...relatives.map((relation) => faces.find(({ name }) => name === relation) ?? emptySlot(relation)),
];
