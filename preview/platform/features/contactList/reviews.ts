/*
 * Takes applications from staff (type 1) and from families (type 2), shows them to reviewers and
 * records the decisions. Status 1 means waiting; an application leaves it through admit, or by a
 * rejection that stores status 3 and a remark. The decisions, single or in a batch, look the
 * application up through find, which refuses one that is already settled, so nobody is admitted
 * twice by a repeated request. All of them work on the list that applications(world) holds.
 */
import { id, list, mobile, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, reviewerRoute, route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { newRelative } from '../../school/family.ts';
import { allDepartments, findClass } from '../../school/school.ts';
import type { ReviewItem } from '../approval/records.ts';
import { settings } from '../common/settings.ts';
import { type Application, admit, applications, apply, checkApplicant } from './applications.ts';

/** Applications to join the school by a QR code, and the decisions on them. */
export const reviewRoutes = [
  // Sent by the forms that the QR codes open.
  route('post', '/v1/contact/scan/teacher', ({ world, body }) =>
    apply(world, { type: 1, ...read(body, { userName: text('姓名', 15), ...staffFields }) }, true),
  ),
  route('post', '/v1/contact/scan/student', ({ world, body }) => {
    // The birthday is optional and becomes 0 when it isn't sent, but the gender, the class and the
    // relatives are required.
    const child = read(body, {
      userName: text('姓名', 15),
      classId: id('班级'),
      relList: relatives,
      ...personalFields,
    });
    // The last argument says whether the application must wait. Setting 20 is compared as text:
    // only '1' makes a family wait, and with '0' the child joins at once. Staff applications above
    // pass true, whatever the setting.
    return apply(world, { type: 2, ...child }, settings(world).get(20) === '1');
  }),

  staffRoute('get', '/v1/contact/scan/teacher/info', (call) => {
    // Asking for type 1 means that the id of a student's application is answered as not found, so
    // the fields taken here are those of staff.
    const { userName, gender, mobile, classIds, deptIds } = find(call, readApplicationId(call), 1);
    return {
      ...{ userName, gender, mobile, reCode: '86', classId: '', className: '' },
      classList: classIds.map((classId) => ({ classId, className: findClass(call.world, classId).name })),
      deptList: allDepartments(call.world)
        .filter((one) => deptIds.includes(one.id))
        .map((one) => ({ deptId: one.id, deptName: one.name })),
    };
  }),
  staffRoute('get', '/v1/contact/scan/student/info', (call) => {
    const { userName, gender, birthday, classId, relList } = find(call, readApplicationId(call), 2);
    const className = findClass(call.world, classId).name;
    return { userName, gender, birthday, reCode: '86', classId, className, relList };
  }),

  reviewerRoute('post', '/v1/contact/scan/teacher/audit', (call) => {
    // The form calls two fields name and class_ids, while an application has userName and
    // classIds. staffFields also yields a classIds, empty if it isn't sent, which stays in form.
    const { bizId, name, class_ids, ...form } = read(call.body, {
      ...{ bizId: id('申请'), name: text('姓名', 15), ...staffFields },
      class_ids: staffFields.classIds,
    });
    // classIds comes after the spread so that the reviewer's class_ids replace the value from
    // form. In the other order an empty list could win.
    admitCorrected(call, bizId, 1, { ...form, userName: name, classIds: class_ids });
  }),
  reviewerRoute('post', '/v1/contact/scan/student/audit', (call) => {
    const { bizId, name, parents, ...form } = read(call.body, {
      ...{ bizId: id('申请'), name: text('姓名', 15), ...personalFields },
      parents: relatives,
    });
    admitCorrected(call, bizId, 2, { ...form, userName: name, relList: parents });
  }),
  reviewerRoute('post', '/v1/contact/scan/audit', (call) => {
    const { bizIds, status, remark } = read(call.body, {
      bizIds: list('申请', id('申请')),
      status: oneOf('审核结果', [1, 2]),
      remark: optional(text('不通过原因', 200), ''),
    });
    // Looks up the whole batch first, so an unknown or settled id refuses the request before any
    // application changes.
    const found = bizIds.map((bizId) => find(call, bizId));
    // Checks all of them before it admits the first.
    if (status === 1) for (const application of found) checkApplicant(call.world, application);
    // The decision and the stored status use different numbers: a decision of 2 is stored as
    // status 3.
    for (const application of found) {
      if (status === 1) admit(call.world, application);
      else Object.assign(application, { status: 3, remark });
    }
  }),
];

/**
 * These constants stand below the routes that use them. That works because the handlers read them
 * only when a request arrives; using them directly while the array is built would throw.
 */
const personalFields = { gender: oneOf('性别', [1, 2]), birthday: optional(number('出生日期'), 0) };
const relatives = list('家长', record({ relation: newRelative.relation, mobile: newRelative.mobile }));
const staffFields = {
  gender: personalFields.gender,
  mobile: mobile('手机号码'),
  classIds: optional(list('班级', id('班级')), []),
  deptIds: optional(list('部门', id('部门')), []),
};

/**
 * Only waiting applications are listed, and abstract is JSON text rather than an object. An
 * application of type 2 from 江一 gives the title 江一申请加入班级 and the abstract {"type":2}.
 */
export const waitingApplications = (world: World): ReviewItem[] =>
  applications(world)
    .list.filter(({ status }) => status === 1)
    .map(({ bizId, type, userName, time, status, remark }) => ({
      ...{ bizId, time, status, remark },
      title: `${userName}申请加入${type === 1 ? '学校' : '班级'}`,
      abstract: JSON.stringify({ type }),
    }));

const readApplicationId = ({ query }: Pick<Call, 'query'>) => read(query, { bizId: id('申请') }).bizId;

/** Finds an application that still waits for a decision. */
function find({ world }: Pick<Call, 'world'>, bizId: number, type?: number): Application {
  // Without a requested type, the application's type is compared with itself, so the id alone
  // decides.
  const found = applications(world).list.find((one) => one.bizId === bizId && one.type === (type ?? one.type));
  if (!found) return refuse(404, '该申请不存在');
  return found.status === 1 ? found : refuse(400, '该申请已经审核过');
}

/** Admits the applicant with the reviewer's corrections. */
function admitCorrected(call: Pick<Call, 'world'>, bizId: number, type: number, correction: Partial<Application>) {
  const application = find(call, bizId, type);
  // Works on a copy, so if admit refuses the corrected data, the stored application keeps what the
  // applicant sent and still waits. Only after success are the corrections, and whatever admit
  // wrote to the copy, assigned back to the stored one.
  const corrected = { ...application, ...correction };
  admit(call.world, corrected);
  Object.assign(application, corrected);
}
