/*
 * Handles water cups and what children drink from them. A cup is tied to a child by a binding with
 * a start and, once it is over, an end in `until`. A drink arrives with a cup number, is booked to
 * the child who holds that cup at the time, and later appears in the class totals and the child's
 * month. Staff routes manage bindings and see classes; the monthly route looks up the child
 * through `ownStudent`.
 */
import { moment } from '../../core/calendar.ts';
import { date, month, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import { devices } from '../../school/devices.ts';
import { ownStudent } from '../../school/family.ts';
import { findStudent, school, studentsOf } from '../../school/school.ts';
import { cupOf, cups, drinksOf, sentDrinks, totalOf } from './drinks.ts';

const PATH = '/v1/hardware';
const DISPENSER = 27;

export const drinkWaterRoutes = [
  route('get', `${PATH}/institutions/:instId/binding-check`, ({ world, query }) => {
    const { machineType } = read(query, { machineType: number('设备类型') });
    // Any other machine type is answered with false, whatever devices the school has.
    return { isBind: machineType === DISPENSER && devices(world).has('water dispenser') };
  }),

  staffRoute('get', `${PATH}/classes/:classId/students-drinking-stats`, ({ world, params, query }) => {
    const requested = read(query, { date: date('日期') });
    const list = studentsOf(world, Number(params.classId)).map((student) => {
      const { id: studentId, name: studentName, avatar } = student;
      return { studentId, studentName, avatar, ...totalOf(drinksOf(world, student, requested.date)) };
    });
    // Starts at 0, so a class without children has a total of 0.
    const totalDrinkingAmount = list.reduce((sum, { drinkingAmount }) => sum + drinkingAmount, 0);
    return { list, totalStudent: list.length, totalDrinkingAmount };
  }),

  staffRoute('get', `${PATH}/classes/:classId/student-cups`, ({ world, params, query }) => {
    const { status, studentName } = read(query, {
      status: oneOf('状态', [1, 2]),
      studentName: optional(text('宝贝姓名'), ''),
    });
    // The default empty name is part of every name and so keeps the whole class.
    const found = studentsOf(world, Number(params.classId)).filter(({ name }) => name.includes(studentName));
    const rows = found.map((student) => {
      const { id: studentId, name, avatar } = student;
      return { studentId, studentName: name, avatar, cupNo: cupOf(world, student)?.cupNo };
    });
    // Status 1 keeps children with a cup, 2 those without. For a child without one the left side
    // is false, which equals `status === 1` just when the status is 2.
    return { studentCups: rows.filter(({ cupNo }) => (cupNo !== undefined) === (status === 1)) };
  }),

  staffRoute('post', `${PATH}/students/:studentId/cups`, ({ world, params, body }) => {
    const student = findStudent(world, params.studentId);
    const { cupNo } = read(body, { cupNo: text('水杯编号', 50) });
    // Ended bindings stay in the list, so only an open one makes the cup taken; a returned cup can
    // go to another child.
    const holder = cups(world).list.find((one) => one.cupNo === cupNo && one.until === undefined);
    if (holder) return refuse(409, `该水杯已绑定${school(world).students.get(holder.studentId)?.name ?? '其他宝贝'}`);
    // Together with the check above, this keeps one open binding per cup and per child.
    if (cupOf(world, student)) return refuse(409, `${student.name}已绑定水杯`);
    cups(world).list.push({ studentId: student.id, cupNo, since: world.now().unix() });
  }),

  staffRoute('delete', `${PATH}/students/:studentId/cups/:cupNo`, ({ world, params }) => {
    const cup = cupOf(world, findStudent(world, params.studentId));
    // Also refuses when the child has no cup at all, since undefined differs from the number in
    // the path.
    if (cup?.cupNo !== params.cupNo) return refuse(409, '该水杯已解绑');
    // The binding is closed, not deleted.
    cup.until = world.now().unix();
  }),

  route('get', `${PATH}/students/:studentId/drinking-info`, (call) => {
    const { world, params, query } = call;
    const student = ownStudent(call, params.studentId);
    const { curDate } = read(query, { curDate: month('月份') });
    const today = world.now().format('YYYY-MM-DD');
    const { id: studentId, name: studentName, avatar } = student;
    const first = moment(curDate);
    // Each day is counted from `first`, which `add` must leave unchanged.
    const days = Array.from({ length: first.daysInMonth() }, (_, index) =>
      first.add(index, 'day').format('YYYY-MM-DD'),
    );
    // Dates in this format sort as text. On the 10th the current month gives ten days, a past
    // month all its days and a future one an empty list.
    const dailyDrinkings = days
      .filter((day) => day <= today)
      .map((day) => {
        const drinkingRecords = drinksOf(world, student, day);
        return { date: day, ...totalOf(drinkingRecords), drinkingRecords };
      });
    return { studentId, studentName, avatar, cupNo: cupOf(world, student)?.cupNo ?? '', dailyDrinkings };
  }),

  /** A child fills its cup at the dispenser. */
  route('post', `${PATH}/cups/:cupNo/drinks`, ({ world, params, body }) => {
    const cup = cups(world).list.find((one) => one.cupNo === params.cupNo && one.until === undefined);
    if (!cup) return refuse(404, '该水杯没有绑定');
    const { drinkingAmount } = read(body, { drinkingAmount: number('饮水量', 1) });
    // Stores the child rather than the cup, so the drink stays with that child after the cup
    // changes hands.
    sentDrinks(world).list.push({ studentId: cup.studentId, drinkingAmount, drinkingTime: world.now().unix() });
  }),
];
