import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A person who asks to join, after scanning the QR code of the school or of a class. */
type Applicant = {
  userName: string;
  /** 1 male, 2 female. */
  gender: number;
  /** The country code of the mobile number. */
  reCode: string;
  classId?: Id;
  className?: string;
};

export type StudentApplicant = Applicant & {
  /** Unix seconds; 0 or missing when not given. */
  birthday?: number;
  relList?: { relation: Id; mobile: string }[];
};

export const studentInfo = question(
  (params: { bizId: Id }) => ({ url: eduUrl`/v1/contact/scan/student/info`, method: 'get', params }),
  nonEmpty<StudentApplicant>,
);

export type TeacherApplicant = Applicant & {
  mobile: string;
  classList?: { classId: Id; className: string }[];
  deptList?: { deptId: Id; deptName: string }[];
};

export const teacherInfo = question(
  (params: { bizId: Id }) => ({ url: eduUrl`/v1/contact/scan/teacher/info`, method: 'get', params }),
  nonEmpty<TeacherApplicant>,
);

/** An application with the reviewer's corrections. */
export type ReviewedApplication = {
  instId: Id;
  bizId: Id;
  name: string;
  gender: number;
  mobile: string;
  birthday: number;
  reCode: string;
  classId: Id;
  className: string;
};

export const approveStudent = (data: ReviewedApplication & { parents: { mobile: string; relation: Id }[] }) =>
  requestClient({ url: eduUrl`/v1/contact/scan/student/audit`, method: 'post', data });

export const approveTeacher = (data: ReviewedApplication & { class_ids: Id[]; deptIds: Id[] }) =>
  requestClient({ url: eduUrl`/v1/contact/scan/teacher/audit`, method: 'post', data });
