import { moment } from '../../core/calendar.ts';
import { type Field, id, list, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { checkPermission, route, staffRoute } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { findClass } from '../../school/school.ts';
import { makePlans } from './seeds.ts';

const plans = perWorld(makePlans);

export const planRoutes = [
  route('get', '/app/v1/weekPlans', ({ world, user, query }) => {
    const filters = read(query, { startDate: monday, classId: optional(id('班级')) });
    const classId = user.app === 'parent' ? chosenChild(world, user)?.classId : filters.classId;
    return plans(world).list.find((plan) => plan.classId === classId && plan.startDate === filters.startDate) ?? {};
  }),

  staffRoute('post', '/app/v1/weekPlans', (call) => {
    const { world, body } = call;
    const form = read(body, {
      classId: id('班级'),
      startDate: monday,
      type: oneOf('活动类型', [1, 2]),
      content: list('活动内容', list('活动内容', activity)),
      img: optional(text('图片', 5000), ''),
    });
    findClass(world, form.classId);
    if (form.type === 1 && form.content.length !== 7) refuse(400, '活动内容须为周一至周日');
    if (form.type === 2 && !form.img) refuse(400, '请上传图片');
    const { list: plansOfWorld, nextId } = plans(world);
    const plan = plansOfWorld.find(
      ({ classId, startDate }) => classId === form.classId && startDate === form.startDate,
    );
    checkPermission(call, plan ? 'week_plan_edit' : 'week_plan_add', '修改每周活动');
    if (plan) Object.assign(plan, form);
    else plansOfWorld.push({ id: nextId(), ...form });
  }),

  staffRoute('delete', '/app/v1/weekPlans/:id', (call) => {
    checkPermission(call, 'week_plan_del', '修改每周活动');
    const { list: plansOfWorld } = plans(call.world);
    const plan = plansOfWorld.find((one) => one.id === Number(call.params.id)) ?? refuse(404, '该活动不存在或已删除');
    plansOfWorld.splice(plansOfWorld.indexOf(plan), 1);
  }),
];

const activity = record({
  name: text('活动名称', 50),
  content: optional(text('活动内容', 200), ''),
});

const monday: Field<string> = (value) => {
  const day = text('日期')(value);
  return moment(day).format('YYYY-MM-DD') === day && moment(day).day() === 1 ? day : refuse(400, '日期须为周一');
};
