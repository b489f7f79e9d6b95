/*
 * Serves students to the app: lists and search, details, enrolment, edits, moves between classes
 * and leaving. Routes open to families narrow what they reach with maySee or ownStudent, while
 * staff routes use findStudent directly. Edits are assigned onto the stored record after the form
 * has been read and checked. The field sets below the routes are shared, so a change to
 * personalFields affects enrolment and both edit forms.
 */
import { cardNumber, id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import { checkCards } from '../../school/cards.ts';
import { classInfo, maySee, memberOf, newRelative, ownStudent } from '../../school/family.ts';
import { enrol } from '../../school/joining.ts';
import type { Student } from '../../school/records.ts';
import { activation, enrolled, findClass, findStudent, isActivated, school, studentsOf } from '../../school/school.ts';

export const studentRoutes = [
  route('get', '/v1/contact/students/enrollment', (call) => {
    // In a school without classes, the app asks for the class "".
    const { classId, withCard } = read(call.query, { classId: optional(id('班级'), -1), ...cardSwitch });
    // The class is filtered again by maySee, so callers get only the students they are allowed to
    // see, not always the full class.
    const students = studentsOf(call.world, classId).filter((student) => maySee(call, student));
    return {
      list: students.map((student) => ({
        ...row(student, withCard),
        parentCount: student.family.length,
        activateStatus: isActivated(call.world, student) ? 1 : 0,
      })),
    };
  }),

  route('get', '/v1/contact/students/search', (call) => {
    const { keyword, withCard } = read(call.query, { keyword: optional(text('姓名'), ''), ...cardSwitch });
    const students = enrolled(call.world).filter((student) => maySee(call, student));
    // Matches part of the name or of any card number: the keyword 12 finds a student with card
    // 00123. An empty keyword would match everybody, which is why the next line answers it with an
    // empty list.
    const found = students.filter(({ name, cardList }) => [name, ...cardList].some((one) => one.includes(keyword)));
    return { list: keyword ? found.map((student) => row(student, withCard)) : [] };
  }),

  route('get', '/v1/contact/student/activate', ({ world }) => activation(world, enrolled(world))),

  route('get', '/v1/contact/students/:id', (call) => {
    // account is dropped from the reply. family is taken out as well, because the reply shows it
    // as parentList, but it is put back for classInfo, which takes a whole student.
    const { account, family, ...student } = ownStudent(call, call.params.id);
    return {
      ...student,
      classInfo: classInfo(call.world, { ...student, family }),
      parentList: family.map((relative) => memberOf(call.world, relative)),
    };
  }),

  staffRoute('post', '/v1/contact/students', ({ world, body }) => {
    const { parentList, ...form } = read(body, {
      ...personalFields,
      classId: id('班级'),
      cardList: optional(cards, []),
      parentList: optional(list('家长', record(newRelative)), []),
    });
    findClass(world, form.classId);
    checkCards(world, form.cardList);
    // A set drops repeated numbers, so three parents with two different numbers give 2 < 3 and a
    // refusal. It must come before enrol, so that no student is added with a faulty family.
    if (new Set(parentList.map((one) => one.mobile)).size < parentList.length) refuse(400, '家长的手机号码重复');
    enrol(world, form, parentList);
  }),

  staffRoute('patch', '/v1/contact/students/:id/base', ({ world, params, body }) => {
    // The student is needed before the form is read, as the present class and cards are the
    // defaults. The other optional fields fall back to 0 or empty text instead.
    const student = findStudent(world, params.id);
    const form = read(body, {
      ...personalFields,
      classId: optional(id('班级'), student.classId),
      cardList: optional(cards, student.cardList),
    });
    // An unchanged class isn't looked up again.
    if (form.classId !== student.classId) findClass(world, form.classId);
    checkCards(world, form.cardList, student);
    Object.assign(student, form);
  }),

  route('patch', '/v1/contact/students/:id/info', (call) => {
    const student = ownStudent(call, call.params.id);
    // parentId and relation are split off because they belong to the family link; left in form,
    // they would be written onto the student.
    const { parentId, relation, ...form } = read(call.body, {
      ...personalFields,
      avatar: optional(text('头像'), ''),
      parentId: optional(id('家长')),
      relation: optional(newRelative.relation),
    });
    Object.assign(student, form);
    // Without a parentId, or with one outside this family, nothing is found and the relation stays
    // as it is, without an error.
    const relative = student.family.find((one) => one.parentId === parentId);
    if (relative && relation) relative.relation = relation;
  }),

  staffRoute('patch', '/v1/contact/students/shift', ({ world, body }) => {
    const { students } = read(body, {
      students: list('学生', record({ studentId: id('学生'), newClassId: id('班级') })),
    });
    // Looks up every student and class before the first move, so a failed lookup leaves all of
    // them in their old classes.
    const moves = students.map(({ studentId, newClassId }) => ({
      student: findStudent(world, studentId),
      classId: findClass(world, newClassId).id,
    }));
    for (const { student, classId } of moves) student.classId = classId;
  }),

  staffRoute('patch', '/v1/contact/students/leave', ({ world, body }) => {
    const { ids } = read(body, { ids: list('学生', id('学生')), reason: text('离园原因', 200) });
    // The map is complete before the loop begins, so all students are looked up before the first
    // is deleted.
    for (const { id } of ids.map((one) => findStudent(world, one))) school(world).students.delete(id);
  }),
];

const cardSwitch = { withCard: optional(number('考勤卡')) };

const personalFields = {
  name: text('姓名', 20),
  gender: oneOf('性别', [0, 1, 2]),
  birthday: optional(number('出生日期'), 0),
  entryDate: optional(number('入园日期'), 0),
  polyphone: optional(text('多音字'), ''),
  studentNumber: optional(text('学号', 30), ''),
};

const cards = list('考勤卡', cardNumber('考勤卡号'));

/**
 * Without withCard, or with 0, the spread adds nothing and cardInfo is absent. With it, cards 0011
 * and 0022 give isBind 1 and cardNos "0011,0022"; no cards give 0 and empty text.
 */
const row = ({ id, name, avatar, cardList }: Student, withCard?: number) => ({
  id,
  name,
  avatar,
  ...(withCard && { cardInfo: { isBind: cardList.length > 0 ? 1 : 0, cardNos: cardList.join(',') } }),
});
