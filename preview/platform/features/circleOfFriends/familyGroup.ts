import { id, list, read, record } from '../../core/fields.ts';
import { randomFrom } from '../../core/random.ts';
import { parentRoute } from '../../core/router.ts';
import { addRelative, newRelative, ownStudent } from '../../school/family.ts';
import { relations, school } from '../../school/school.ts';

/** Routes by which a family invites its own relatives. */
export const familyGroupRoutes = [
  parentRoute('get', '/v1/contact/family_group/uninvited/notoken', (call) => {
    const { family } = ownStudent(call, read(call.query, { sid: id('孩子') }).sid);
    const missing = relations.filter((one) => !family.some(({ relation }) => relation === one.id));
    return { list: missing.map((relation) => relation.id) };
  }),

  parentRoute('post', '/v1/contact/family_group/parents', (call) => {
    const { mobile, relation } = newRelative;
    const form = read(call.body, { sid: id('孩子'), parentList: list('家长', record({ mobile, relation })) });
    const student = ownStudent(call, form.sid);
    const resList = form.parentList.map((one) => {
      const hasAccount = [...school(call.world).parents.values()].some((parent) => parent.mobile === one.mobile);
      const reason = addRelative(call.world, student, { name: '', ...one });
      const pwd = String(randomFrom('password', Number(one.mobile)).between(100_000, 999_999));
      return { ...one, ...(reason ? { reason } : !hasAccount && { pwd }) };
    });
    return { resList };
  }),
];
