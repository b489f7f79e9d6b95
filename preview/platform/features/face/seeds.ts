import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Staff, Student } from '../../school/records.ts';
import { enrolled, relations, school } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { type Face, SELF, STAFF } from './records.ts';

/**
 * Most people have registered their faces. In families with an account, only the fathers have, and the child of `joint`. Of the
 * staff with an account, only the principal has.
 */
export function makeFaces(world: World) {
  const time = schoolTimeAgo(world, 30).unix();
  const { parents, staff } = school(world);
  const face = (ownerId: number, id: number, relation: string, faceUrl: string): Face => ({
    // The last digit differs for staff, children and parents, who may have the same number.
    ...{ id: 1_000_000 + id * 10 + [STAFF, SELF].indexOf(relation) + 1, ownerId, relation, faceUrl, time },
    isUnclear: randomFrom('unclear face', id).chance(0.1),
  });

  const facesOfFamily = ({ id, avatar, family }: Student) => {
    const random = randomFrom('face', id);
    const relatives = family.flatMap(({ parentId, relation }) => {
      const parent = parents.get(parentId);
      return parent ? [{ ...parent, relation }] : [];
    });
    const hasAccount = relatives.some(({ account }) => account);
    const isRegistered = relatives.some(({ account }) => account === 'joint') || (!hasAccount && random.chance(0.7));
    const own = isRegistered ? [face(id, id, SELF, avatar)] : [];
    const registered = relatives.filter(({ relation }) => (hasAccount ? relation === 1 : random.chance(0.3)));
    return [...own, ...registered.map((one) => face(id, one.id, relations[one.relation - 1]?.name ?? '', one.avatar))];
  };
  const facesOfStaff = ({ id, account, avatar }: Staff) =>
    (account ? account === 'principal' : randomFrom('face', id).chance(0.7)) ? [face(id, id, STAFF, avatar)] : [];

  return {
    faces: [...enrolled(world).flatMap(facesOfFamily), ...[...staff.values()].flatMap(facesOfStaff)].filter(
      (one) => one.faceUrl,
    ),
    nextId: counter(1),
  };
}
