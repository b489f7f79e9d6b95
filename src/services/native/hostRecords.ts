// The records that the host gets and returns through `NativeMethods`.
//
// Workaround: they have a file of their own, because React Native's code generator fails on unions such as `number | string` in the
// file of the interface. Remove it when the generator reads them.

/** The signed-in account. */
export type UserInfo = {
  /** 1 parent, 2 principal or administrator, 3 other staff. The number may also be a string. */
  userRole: number | string;
  /** false or 0 for an ordinary account. Anything else, or nothing, marks an audit account, which sees no ads. */
  isAuditAccount?: boolean | number;
  /** The user's school. */
  instId: string;
  instName: string;
  mobile: string;
  /** The account's id as a parent; empty for staff. */
  parentId: string;
  parentName: string;
  /** The account's id as a staff member; empty for parents. */
  teacherId: string;
  teacherName: string;
  /** The address of the user's picture. */
  avatar: string;
  /** The child that the parent has selected in the host. */
  studentId: string;
  studentName: string;
  /** Above 0 when the parent has a joint membership. */
  jointMode: number;
  /** How the school binds attendance cards; 0 lets staff type card numbers. */
  isLimitBindCard: number;
};

/** Sent with every request to the school platform. The keys are the names of the headers. */
export type DeviceInfo = {
  /** The user's token. */
  Authorization: string;
  Version: string;
  /** The kind of app, 3 for the parent app. The number may also be a string. */
  'App-Type': number | string;
  /** "test" or "prod". */
  Env: string;
  /** Such as "zh_CN". */
  'Accept-Language': string;
};

/** The rights of staff that the screens ask for, as the school platform names them. */
export type Permission =
  // Notices: to publish them, to review those of others, to see who has read them
  | 'notice_publish'
  | 'notice_examine'
  | 'notice_statistics'
  // Address book: to invite, to add and change, to change many at once; first for children, then for staff
  | 'invite_student'
  | 'student_add'
  | 'student_batch_oper'
  | 'invite_teacher'
  | 'teacher_add'
  | 'teacher_batch_oper'
  | 'teach_batch_oper' // `teacher_batch_oper` on some platforms
  // Attendance: whose records and figures are shown, and whether they can be corrected
  | 'baby_signin'
  | 'teacher_signin'
  | 'baby_statistics'
  | 'teacher_statistics'
  | 'attendance_modify'
  // Faces for the school's gate
  | 'parent_face'
  | 'staff_face'
  // Medicine: to register it, to confirm what parents register, to give it
  | 'dose_create'
  | 'dose_audit'
  | 'dose_submit'
  // Recipes
  | 'cook_book_publish'
  | 'cook_book_edit'
  | 'cook_book_del'
  | 'cook_book_copy'
  | 'cook_book_set'
  // Weekly plans
  | 'week_plan_add'
  | 'week_plan_edit'
  | 'week_plan_del'
  // Others
  | 'family_task_publish'
  | 'comm_book_set'
  | 'custom_form_manage'
  | 'custom_form_statistic'
  | 'approval_mgr'
  /** To pay with the school's money. */
  | 'wallet';

/** What `sendSensorsAnalytics` gets, as JSON text. */
export type SensorsEventRecord = {
  /** "timerStart" and "timerEnd" measure the time of an `event`; "viewScreen": a screen is shown; "click": a press on it. */
  type: 'track' | 'timerStart' | 'timerEnd' | 'viewScreen' | 'click';
  /** The name of the event that is counted or measured. */
  event?: string;
  /** The address of the screen shown, such as "rn/NoticeDetailScreen". */
  url?: string;
  /** The root view, and the native view in it that was pressed. */
  rootTag?: number;
  targetTag?: number;
  /** "rn", or "rn:" and the tag of the root view. */
  scope: string;
  /** The `generation` of `getSensorsAnalyticsState`. */
  generation: string;
  properties: Record<string, unknown>;
};
