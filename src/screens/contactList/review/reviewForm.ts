import type { StudentApplicant, TeacherApplicant } from '#/screens/contactList/requests/applicants';
import type { Id } from '#/services/serviceAddresses';

type Named = { id: Id; name: string };

/** The fields that staff and children have in common. */
const emptyForm = {
  name: '',
  gender: 1,
  mobile: '',
  /** Unix seconds; 0: not known. */
  birthday: 0,
  reCode: '86',
  classId: '' as Id,
  className: '',
};

type ReviewForm = typeof emptyForm;
type TeacherForm = ReviewForm & { classes: Named[]; departments: Named[] };
type ChildForm = ReviewForm & { family: Relative[] };

export const emptyTeacher: TeacherForm = { ...emptyForm, classes: [], departments: [] };
export const emptyChild: ChildForm = { ...emptyForm, family: [] };

/** A relation that a family can have, with that relative's phone number. */
type Relative = Named & { mobile: string };

export const teacherFields = (applicant: TeacherApplicant): Partial<TeacherForm> => ({
  ...commonFields(applicant),
  mobile: applicant.mobile,
  classes: (applicant.classList ?? []).map(({ classId, className }) => ({ id: classId, name: className })),
  departments: (applicant.deptList ?? []).map(({ deptId, deptName }) => ({ id: deptId, name: deptName })),
});

/** The family has a row for each of the school's `relations`. */
export const childFields = (relations: Named[], applicant: StudentApplicant): Partial<ChildForm> => ({
  ...commonFields(applicant),
  birthday: applicant.birthday,
  family: relations.map(({ id, name }) => {
    const known = applicant.relList?.find(({ relation }) => String(relation) === String(id));
    return { id, name, mobile: known?.mobile ?? '' };
  }),
});

const commonFields = ({ userName, gender, reCode, classId, className }: TeacherApplicant | StudentApplicant) => ({
  name: userName,
  gender,
  reCode,
  classId,
  className,
});

/** Accepts more numbers than `isMobile`: an applicant with an unusual number can be admitted. */
const isPhoneNumber = (text: string) => /^1\d{10}$/.test(text);

export const checkTeacher = ({ name, mobile, departments }: TeacherForm) => ({
  name: name ? undefined : '请填写姓名',
  mobile: isPhoneNumber(mobile) ? undefined : '请填写正确的手机号',
  departments: departments.length > 0 ? undefined : '请选择所属部门',
});

export const checkChild = ({ name, family }: ChildForm) => ({
  name: name ? undefined : '请填写姓名',
  family: checkFamily(withPhoneNumber(family)),
});

function checkFamily(relatives: Relative[]) {
  if (relatives.length === 0) return '亲友团至少填写一个';
  if (new Set(relatives.map(({ mobile }) => mobile)).size < relatives.length) return '请勿填写重复的手机号码';
  const invalid = relatives.find(({ mobile }) => !isPhoneNumber(mobile));
  return invalid && `请为${invalid.name}填写正确的手机号`;
}

/** The relatives whose phone number is known. */
export const withPhoneNumber = (family: Relative[]) => family.filter(({ mobile }) => mobile !== '');
