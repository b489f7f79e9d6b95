import { listOf, question, withLists } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** `type` 2 is a grade; its classes are its `sonDept`. */
export type SchoolDeptNode = { id: Id; name: string; type: number; sonDept?: SchoolDeptNode[] };

export const getGradeClassApi = question(
  () => ({ url: eduUrl`/api/dept/staffSchDeptList`, method: 'post' }),
  (body: { data?: SchoolDeptNode[] | null }) => withLists(listOf(body), 'sonDept'),
);
