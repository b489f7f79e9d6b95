import { question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { ActivationCount, StudentDetail } from '#/services/requests/school';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { ParentDraft } from './parents';

// Dates are Unix seconds.

/** `source` tells the platform that the record was written in the app. */
type StudentForm = Pick<StudentDetail, 'name' | 'gender' | 'birthday' | 'entryDate' | 'polyphone' | 'studentNumber'> & {
  classId: Id;
  cardList?: string[];
  source: 3;
};

export const addStudent = (data: StudentForm & { parentList: ParentDraft[] }) =>
  requestClient({ url: eduUrl`/v1/contact/students`, method: 'post', data });

export const updateStudent = (data: Partial<StudentDetail & StudentForm> & { id: Id; source: 3 }) =>
  requestClient({ url: eduUrl`/v1/contact/students/${data.id}/base`, method: 'patch', data });

/** The fields of a child that its family may change. `relation` is that of the parent `parentId`. */
export const editStudentsInfo = (
  data: Omit<StudentDetail, 'classInfo' | 'parentList' | 'cardList'> & { parentId: Id; relation?: Id },
) => requestClient({ url: eduUrl`/v1/contact/students/${data.id}/info`, method: 'patch', data });

export const studentChangeClass = (data: { students: { studentId: Id; newClassId: Id }[] }) =>
  requestClient({ url: eduUrl`/v1/contact/students/shift`, method: 'patch', data });

export const studentLeaveSchool = (data: { ids: Id[]; reason: string }) =>
  requestClient({ url: eduUrl`/v1/contact/students/leave`, method: 'patch', data });

export const getStudentActivate = question(
  () => ({ url: eduUrl`/v1/contact/student/activate`, method: 'get' }),
  (count: ActivationCount) => count,
);
