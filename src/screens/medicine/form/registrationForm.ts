import { changesTo } from '#/components/requests/mergeChanges';
import { doseStatus } from '#/screens/medicine/doseStatus';
import type { DoseRegistration } from '#/screens/medicine/requests';
import type { Id } from '#/services/serviceAddresses';
import { platformTime } from '#/utils/platformTime';

export type RegistrationForm = {
  studentId: Id;
  studentName: string;
  /** Unix seconds; null until it has been chosen. */
  doseTime: number | null;
  describe: string;
  imageList: string[];
  remark: string;
  /** A code of `doseStatus`; it isn't sent. */
  status: number;
};

export const emptyForm: RegistrationForm = {
  studentId: '',
  studentName: '',
  doseTime: null,
  describe: '',
  imageList: [],
  remark: '',
  status: doseStatus.waiting,
};

export const formOf = ({ student, ...dose }: DoseRegistration): RegistrationForm => ({
  studentId: student.id,
  studentName: student.name,
  status: dose.status,
  ...medicineOf(dose),
});

const medicineOf = ({ doseTime, describe, imageList, remark }: Omit<DoseRegistration, 'student'>) => ({
  doseTime: doseTime || null,
  describe: describe ?? '',
  imageList: imageList ?? [],
  remark: remark ?? '',
});

/** Copies an earlier registration into the form, except for the fields that the user changed while it was loading. */
export const copyRegistration = (last: DoseRegistration, before: RegistrationForm, now: RegistrationForm) => ({
  ...medicineOf(last),
  ...changesTo(before, now),
});

export const PAST = '服药时间不能早于当前时间';
export const isPast = (time: number) => time < Math.floor(platformTime() / 1000);

/** Returns why the form can't be sent yet, or undefined if it can. Only staff choose the child. */
export function problemOf({ studentId, doseTime, describe, imageList }: RegistrationForm, isOfStaff: boolean) {
  if (isOfStaff && !studentId) return '请选择学生';
  if (!doseTime) return '你未选择时间';
  if (isPast(doseTime)) return PAST;
  if (!describe.trim()) return '您未填写服药说明~';
  return imageList.length === 0 ? '请上传药物图片' : undefined;
}
