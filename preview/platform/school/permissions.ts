const codes = {
  students: ['invite_student', 'student_add', 'student_batch_oper'],
  staff: ['invite_teacher', 'teacher_add', 'teacher_batch_oper'],
  children: ['baby_signin', 'attendance_modify', 'baby_statistics', 'parent_face'],
  colleagues: ['teacher_signin', 'teacher_statistics', 'staff_face'],
  notices: ['notice_publish', 'notice_statistics', 'week_plan_add', 'week_plan_edit', 'week_plan_del'],
  teaching: ['family_task_publish', 'comm_book_set'],
  medicine: ['dose_create', 'dose_submit', 'dose_audit'],
  recipes: ['cook_book_publish', 'cook_book_edit', 'cook_book_del', 'cook_book_copy', 'cook_book_set'],
  reviews: ['notice_examine'],
  office: ['approval_mgr', 'custom_form_manage', 'custom_form_statistic', 'wallet'],
};

const codesOfRoles: Record<string, string[]> = {
  园长: Object.values(codes).flat(),
  教学主任: [...codes.reviews, ...codes.notices, ...codes.teaching],
  主班老师: [...codes.students, ...codes.children, ...codes.notices, ...codes.teaching, ...codes.medicine],
  保健医生: [...codes.medicine, 'notice_publish', 'baby_statistics', 'cook_book_set'],
  厨师: codes.recipes,
};

/** The permission codes that the host grants a role. */
export const permissionsOf = (role = '') => codesOfRoles[role] ?? [];
