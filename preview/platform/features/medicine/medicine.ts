/*
 * Lets parents and staff register medicine for a child, and the other side agree or refuse before
 * staff record that it was given. A dose starts with status 1; consent makes it 2 and giving it 3,
 * while a recall ends in 4 and a refusal in 5. The routes find the dose, check its status and its
 * maker where that matters, and only then change it and add to its log. All of them work on one
 * list per world, whose objects are changed in place.
 */
import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { id, list, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, type Call, checkPermission, parentRoute, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { chosenChild, classInfo, ownStudent } from '../../school/family.ts';
import { findStaff, findStudent, relations, school } from '../../school/school.ts';
import type { Dose, DoseForm, Maker, Status } from './records.ts';
import { makeDoses } from './seeds.ts';

const PATH = '/v1/affairs/dose';

/**
 * Made from the seeds for each world. The routes push to and splice this same list, so it must not
 * be replaced by a copy.
 */
const doses = perWorld(makeDoses);

export const medicineRoutes = [
  parentRoute('get', `${PATH}/list/parent`, ({ world, user, query }) => {
    // A missing year, or 0, means doses of all years.
    const { beginYear } = read(query, { beginYear: optional(number('年份')) });
    const child = chosenChild(world, user);
    // Without a chosen child the id compared is undefined, which matches no dose, so the answer is
    // an empty list.
    const own = doses(world).list.filter(
      ({ studentId, doseTime }) => studentId === child?.id && (!beginYear || moment(doseTime).year() === beginYear),
    );
    return { data: pageOf(newestFirst(own), query).list.map((dose) => rowOf(world, dose)) };
  }),

  staffRoute('get', `${PATH}/list/teacher`, ({ world, query }) => {
    // Status 4 is not accepted here: teachers can't list recalled doses.
    const { status, pageNumber } = read(query, {
      status: oneOf('状态', [1, 2, 3, 5]),
      pageNumber: optional(number('页码', 1)),
    });
    const found = filtered(world, query).filter((dose) => dose.status === status);
    // Open doses begin with the one that is due first.
    const sorted = status < 3 ? newestFirst(found).reverse() : newestFirst(found);
    // `pageNumber` serves as the page, but a `page` in the query itself would win, as the query is
    // spread after it.
    return { data: pageOf(sorted, { page: pageNumber, ...query }).list.map((dose) => rowOf(world, dose)) };
  }),

  staffRoute('get', `${PATH}/count`, ({ world, query }) => ({
    data: [...Map.groupBy(filtered(world, query), ({ status }) => status)].map(([status, { length: count }]) => ({
      status,
      count,
    })),
  })),

  /** The family's last entry, from which the form for a new one is filled. */
  route('get', `${PATH}/last`, (call) => {
    // Checks the user's access to the child before the doses are searched.
    const student = ownStudent(call, String(call.query.studentId));
    // Relies on the order of the list: the seeds are sorted by submission and new doses are pushed
    // to the end, so the last match is the latest. Entries made by the school are passed over.
    const last = doses(call.world).list.findLast(
      ({ studentId, userRole }) => studentId === student.id && userRole === 3,
    );
    return last ? recordOf(call.world, last) : {};
  }),

  route('post', `${PATH}/register`, (call) => {
    if (isByStaff(call)) checkPermission(call, 'dose_create', '登记服药');
    const { list, nextId } = doses(call.world);
    // The form is read first, so a refused form uses up no id. `relation` stays empty until the
    // log entry below has worked it out.
    const dose: Dose = {
      ...formOf(call),
      id: nextId(),
      userRole: makerOf(call),
      relation: '',
      status: 1,
      reason: '',
      record: null,
      logs: [],
    };
    dose.relation = addLog(call, dose, '提交了服药登记').relation;
    // Comes last, so that a failure in any step before it leaves no half-made dose in the list.
    list.push(dose);
  }),

  route('get', `${PATH}/:id`, (call) => recordOf(call.world, findDose(call, call.params.id))),

  route('put', `${PATH}/:id`, (call) => {
    const dose = findDose(call, call.params.id);
    // Once the other side has decided, the entry can no longer be edited, as the consent was given
    // to the old text.
    checkStatus(call.world, dose, 1);
    checkMaker(dose, makerOf(call));
    // Overwrites the form's fields only; the id, maker, status and earlier log entries stay.
    Object.assign(dose, formOf(call));
    addLog(call, dose, '修改了服药登记');
  }),

  route('patch', `${PATH}/:id`, (call) => {
    const dose = findDose(call, call.params.id);
    checkStatus(call.world, dose, 1);
    // Only the side that submitted the entry may recall it; the other side refuses it through the
    // audit route instead.
    checkMaker(dose, makerOf(call));
    const { remark } = read(call.body, { remark: text('撤回原因', 80) });
    Object.assign(dose, { status: 4, reason: remark });
    addLog(call, dose, '撤回了服药登记');
  }),

  route('delete', `${PATH}/:id`, (call) => {
    checkPermission(call, 'dose_submit', '删除服药登记');
    const dose = findDose(call, call.params.id);
    // Only a dose with consent that hasn't been given yet can be deleted; any other status is
    // answered with 409.
    checkStatus(call.world, dose, 2);
    const { list } = doses(call.world);
    list.splice(list.indexOf(dose), 1);
  }),

  route('post', `${PATH}/audit`, (call) => {
    if (isByStaff(call)) checkPermission(call, 'dose_audit', '审核服药登记');
    // These two codes are the decision, not the dose's status: 1 agrees and turns the dose to 2,
    // while 2 refuses and turns it to 5.
    const { status, remark, signUrl } = read(call.body, {
      status: oneOf('审核结果', [1, 2]),
      remark: optional(text('原因', 500), ''),
      signUrl: optional(text('签名'), ''),
    });
    const chosen = chosenDoses(call, 1);
    // Staff decide on parents' entries and parents on the school's, so nobody agrees to an entry
    // of their own side.
    for (const dose of chosen) checkMaker(dose, isByStaff(call) ? 3 : 1);
    if (status === 2 && !remark) refuse(400, '请填写拒绝原因');
    // A parent's consent needs a signature; staff may agree without one.
    if (status === 1 && !isByStaff(call) && !signUrl) refuse(400, '请先签名');
    // Starts only after every check has passed for the whole batch, so a refusal leaves no dose
    // changed.
    for (const dose of chosen) {
      // An empty `signUrl` spreads to nothing, so when staff agree without signing, the parent's
      // signature from the form is kept.
      Object.assign(dose, status === 1 ? { status: 2, ...(signUrl && { signUrl }) } : { status: 5, reason: remark });
      addLog(call, dose, status === 1 ? '同意了服药登记' : '拒绝了服药登记');
    }
  }),

  staffRoute('post', `${PATH}/take`, (call) => {
    checkPermission(call, 'dose_submit', '记录服药');
    // One record for the whole batch: the chosen doses share this object, so correct a single dose
    // by giving it a new record, not by editing this one.
    const record = read(call.body, {
      doseTime: number('服药时间', 1),
      remark: optional(text('服药反馈', 200), ''),
      imageList: list('图片', text('图片')),
    });
    // `chosenDoses` has checked the whole batch before the loop begins, so a dose already recorded
    // stops it before the first change.
    for (const dose of chosenDoses(call, 2)) {
      Object.assign(dose, { status: 3, record });
      addLog(call, dose, '记录了服药');
    }
  }),

  /** Only writes the reminder to the log: nobody is notified. */
  staffRoute('get', `${PATH}/remind/:id`, (call) => {
    const dose = findDose(call, call.params.id);
    checkStatus(call.world, dose, 1);
    // Only an entry made by the school waits for a parent, so there is nothing to remind of in a
    // parent's own entry.
    checkMaker(dose, 1);
    addLog(call, dose, '提醒了家长确认');
  }),
];

/**
 * Equal times fall back to the higher id, which keeps pages stable. Reversing the result, as the
 * teachers' list does, puts the lower id first.
 */
const newestFirst = (found: Dose[]) =>
  found.toSorted((one, other) => other.doseTime - one.doseTime || other.id - one.id);

const isByStaff = ({ user }: Pick<Call, 'user'>) => user.app === 'teacher';
/**
 * Gives the user's side in the codes stored as `userRole`: 1 for the teacher app, 3 for anyone
 * else.
 */
const makerOf = (call: Pick<Call, 'user'>): Maker => (isByStaff(call) ? 1 : 3);

/**
 * The doses that match the class and name filters, in list order. An empty name is part of every
 * name, so it filters nothing.
 */
function filtered(world: World, query: Call['query']) {
  const { classIds, studentName } = read(query, {
    classIds: optional(text('班级'), ''),
    studentName: optional(text('学生姓名'), ''),
  });
  // "3,5" becomes [3, 5]. An empty text splits into one empty piece, which has to go: as a number
  // it would be 0 and count as a class to match.
  const classes = classIds.split(',').filter(Boolean).map(Number);
  return doses(world).list.filter(({ studentId }) => {
    const student = school(world).students.get(studentId);
    // A dose whose child is no longer among the students gives undefined here and is left out.
    return student?.name.includes(studentName) && (classes.length === 0 || classes.includes(student.classId));
  });
}

/** Returns the dose of that id; refuses a user who may not see it. */
function findDose(call: Asker, doseId: string | number): Dose {
  // Ids from a path are text, so they are compared as numbers; text that is no number becomes NaN
  // and ends in the 404.
  const dose = doses(call.world).list.find((one) => one.id === Number(doseId));
  if (!dose) return refuse(404, '该服药登记不存在或已删除');
  ownStudent(call, dose.studentId);
  return dose;
}

/** The doses to decide on or to record together. Refuses all if one of them has another status. */
function chosenDoses(call: Call, status: Status) {
  const { registrationIds } = read(call.body, { registrationIds: list('服药登记', id('服药登记')) });
  if (registrationIds.length === 0) refuse(400, '请选择服药登记');
  // Repeated ids count once, or the same dose would get two log entries. Each dose also passes the
  // access check in `findDose`.
  const chosen = [...new Set(registrationIds)].map((one) => findDose(call, one));
  for (const dose of chosen) checkStatus(call.world, dose, status);
  return chosen;
}

/** Refuses if the status has changed, so that nobody gives a medicine twice or decides on it after someone else. */
function checkStatus(world: World, dose: Dose, status: Status) {
  // Builds one sentence from the child's name and the present status, so that in a batch the user
  // can see which dose stopped it.
  if (dose.status !== status) refuse(409, `${findStudent(world, dose.studentId).name}的服药登记${states[dose.status]}`);
}

/**
 * Each text ends the sentence that `checkStatus` begins. The type demands a text for every status.
 */
const states: Record<Status, string> = {
  1: '尚未确认',
  2: '已经确认',
  3: '已有服药记录',
  4: '已经撤回',
  5: '已经拒绝',
};

/**
 * Refuses unless the entry comes from the given side; the message names the side that did submit
 * it.
 */
function checkMaker({ userRole }: Dose, maker: Maker) {
  if (userRole !== maker) refuse(403, userRole === 3 ? '该登记由家长提交' : '该登记由老师提交');
}

/**
 * Reads and checks the form for both a new and an edited entry. Staff may leave the signature out,
 * while a parent must sign here already.
 */
function formOf(call: Call): DoseForm {
  const form = read(call.body, {
    studentId: id('学生'),
    doseTime: number('服药时间', 1),
    describe: text('服药说明', 200),
    imageList: list('药物图片', text('药物图片')),
    remark: optional(text('留言', 80), ''),
    signUrl: optional(text('签名'), ''),
  });
  // The child comes from the request body, so the user's access to it is checked before the form
  // is used.
  ownStudent(call, form.studentId);
  if (!isByStaff(call) && !form.signUrl) refuse(400, '请先签名');
  return form;
}

/** Adds an entry to the dose's log: who has done what. */
function addLog(call: Call, dose: Dose, remark: string) {
  const log = { ...logAuthor(call, dose), createTime: call.world.now().unix(), remark };
  dose.logs.push(log);
  // Returned so that the register route can take the author's relation from it.
  return log;
}

/**
 * Works out the name and relation to log. Staff get the name of their role, or 老师 if the role is
 * unknown; parents get their relation to this child.
 */
function logAuthor({ world, user }: Call, { studentId }: Dose) {
  const userId = userIdOf(user);
  if (user.app === 'teacher') {
    const { name: operatorName, roleId } = findStaff(world, userId);
    return { operatorName, relation: school(world).roles.find((role) => role.id === roleId)?.roleName ?? '老师' };
  }
  const relative = findStudent(world, studentId).family.find(({ parentId }) => parentId === userId);
  // Relations are numbered from 1, so relation 1 is found at index 0. Without a relative the index
  // is -1, which finds nothing and gives 家长.
  return { operatorName: user.userInfo.parentName, relation: relations[(relative?.relation ?? 0) - 1]?.name ?? '家长' };
}

/**
 * The short form for lists: `describe` goes out as `instruction`, and the id as text.
 */
function rowOf(world: World, { id: doseId, studentId, describe, status, userRole, doseTime, relation }: Dose) {
  const student = findStudent(world, studentId);
  const { name, avatar } = student;
  const { gradeName, className } = classInfo(world, student);
  // A child without a class name gets that empty value instead of a lone dash.
  const deptName = className && `${gradeName}-${className}`;
  return { id: String(doseId), status, userRole, doseTime, name, avatar, deptName, relation, instruction: describe };
}

/**
 * The full form for the detail screen. `studentId` and `relation` are taken out, since the child
 * is sent as an object and each log entry carries its own relation.
 */
function recordOf(world: World, { id: doseId, studentId, relation: _, ...dose }: Dose) {
  const student = findStudent(world, studentId);
  const { id: childId, name, avatar, gender } = student;
  const { className } = classInfo(world, student);
  return {
    ...dose,
    id: String(doseId),
    student: { id: String(childId), bizId: String(childId), name, avatar, gender, className },
  };
}
