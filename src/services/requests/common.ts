import { listOf, question, withLists } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import { openedFor } from '#/utils/codeTables';

/** The school, its grades and their classes. */
export type GradeClassNode = {
  id: Id;
  instId: Id;
  parentId: Id;
  type: number;
  name: string;
  children: GradeClassNode[];
  /** Of a class: the children whose families use the app, and the others. */
  studentActivateInfo?: ActivationCount;
  /** Asked for with `show_stu_card_stat`. */
  studentCardStatInfo?: CardCount;
};

export type ActivationCount = { activatedCount: number; unactivateCount: number };

/** The children with an attendance card, and those without. */
export type CardCount = { bandCount: number; unbindCount: number };

/** The answer is the school itself; `full` asks for all of its classes. */
export const getGradeClassList = question(
  (full?: boolean, params: { show_stu_card_stat?: 1 } = {}) => ({
    url: full ? eduUrl`/v1/contact/school/full-departments` : eduUrl`/v1/contact/school/departments`,
    method: 'get',
    params,
  }),
  (school: GradeClassNode) => withLists(school, 'children'),
);

export type EnrolledStudent = {
  id: Id;
  name: string;
  avatar: string;
  parentCount: number;
  /** 0: nobody of the family has signed in yet. */
  activateStatus: number;
  /** Asked for with `withCard`. */
  cardInfo?: CardInfo;
};

/** `cardNos`: the numbers of the attendance cards, joined by ",". */
export type CardInfo = { isBind: number; cardNos: string };

export const getStudentList = question(
  (params: { classId: Id; withCard?: 1 }) => ({
    url: eduUrl`/v1/contact/students/enrollment`,
    method: 'get',
    params,
  }),
  listOf<EnrolledStudent>,
);

export type StaffMember = { id: Id; uuid: string; name: string; avatar: string; teachList: { className: string }[] };

export const getStaffsList = question(() => ({ url: eduUrl`/v1/contact/staffs`, method: 'get' }), listOf<StaffMember>);

/** `isAdmin` 1 marks the administrator. */
export type Role = { id: Id; roleName: string; isAdmin: number };

export const getRolesList = question(
  () => ({ url: eduUrl`/v1/contact/roles`, method: 'get' }),
  ({ data }: { data: Role[] }) => data,
);

/** Settings of the school, by code. */
export const SchoolConfigCode = {
  /** How the video service is opened: 1 by school, 2 by parent, 3 by student, 4 free access. */
  videoOpening: 26,
  /** "1": the video service is free. */
  freeAccess: 60,
} as const;

const settingOf = (params: { code: number }) => ({
  url: eduUrl`/v1/contact/institution/config`,
  method: 'get',
  params,
  isForAnyChild: true,
});
type Setting = { value: string };

export const getSchoolConfig = question(settingOf, (setting: Setting) => setting);

/** One of `openedFor`. Who is offered what depends on it: a setting that can't be read is a failure. */
export const getVideoOpening = question(
  () => settingOf({ code: SchoolConfigCode.videoOpening }),
  ({ value }: Setting) => Object.values(openedFor).find((one) => one === Number(value)),
);

/** The teachers of the signed-in parent. */
export const getUserRelationInfo = question(
  () => ({
    url: eduUrl`/v1/contact/institution/user/relation`,
    method: 'get',
  }),
  ({ data }: { data?: { relationTeacher?: { id: Id; name: string }[] } }) => data?.relationTeacher ?? [],
);

/** `level`: 1 province, 2 city, 3 district. */
export type AreaItem = { areaCode: Id; name: string; level: number };

/** The areas below one; 0 asks for the provinces. */
export const getArea = question(
  (params: { parentCode: Id }) => ({ url: eduUrl`/v1/contact/areas`, method: 'get', params, isForAnyChild: true }),
  listOf<AreaItem>,
);

/** Where an ad may show: `postion` (the platform's spelling) is an `AdPosition`, the ids are the ad SDK's. */
export type AdRule = { postion: number; isOpen: number; spaceId: string; sceneId: string };

export const getAdRules = question(
  () => ({
    url: eduUrl`/v1/contact/config/adver-rules`,
    method: 'get',
    isForAnyChild: true,
  }),
  (rules: { toponAppId: string; toponAppKey: string; status: number; ruleList?: AdRule[] }) => rules,
);

export type TosCredential = {
  accessKey: string;
  secretKey: string;
  securityToken: string;
  region: string;
  endpoint: string;
  bucket: string;
  domain: string;
  /** Unix seconds. */
  expiresAt: number;
};

export const getVolcengineTosCredential = question(
  (code: string = 'media') => ({
    url: eduUrl`/v1/toolkit/storage/volcengine/temporary_credential`,
    method: 'get',
    params: { code },
    isForAnyChild: true,
  }),
  (credential: TosCredential) => credential,
);

export const sendSms = (data: { reCode: '86'; mobile: string; userType: 1 }) =>
  requestClient({ url: eduUrl`/v1/auth/smsCode`, method: 'post', data, isForAnyChild: true });

/** Fails when the code is wrong. */
export const checkSms = (data: { reCode: '86'; mobile: string; verifyCode: string }) =>
  requestClient({ url: eduUrl`/v1/auth/smsCode`, method: 'patch', data, isForAnyChild: true });
