import type { PersonKey } from '../../core/account.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Staff, Student } from '../../school/records.ts';
import { enrolled, relations, school } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { type Face, SELF } from './records.ts';

/**
 * Most people have registered their faces. In families with an account, only the fathers have, and the child of `joint`. Of the
 * staff with an account, only the principal has.
 */
export function makeFaces(world: World) {
  const time = schoolTimeAgo(world, 30).unix();
  const { parents, staff } = school(world);
  // The last digit of an id differs for children, parents and staff, who can have the same number.
  const face = (id: number, owner: PersonKey, relation: string, faceUrl: string): Face => ({
    ...{ id: 1_000_000 + id, owner, relation, faceUrl, time },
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
    const own = isRegistered ? [face(id * 10, `child ${id}`, SELF, avatar)] : [];
    const registered = relatives.filter(({ relation }) => (hasAccount ? relation === 1 : random.chance(0.3)));
    const ofRelatives = registered.map((one) =>
      face(one.id * 10 + 1, `child ${id}`, relations[one.relation - 1]?.name ?? '', one.avatar),
    );
    return [...own, ...ofRelatives];
  };
  const facesOfStaff = ({ id, account, avatar }: Staff) =>
    (account ? account === 'principal' : randomFrom('face', id).chance(0.7))
      ? [face(id * 10 + 2, `staff ${id}`, '', avatar)]
      : [];

  return {
    faces: [...enrolled(world).flatMap(facesOfFamily), ...[...staff.values()].flatMap(facesOfStaff)].filter(
      (one) => one.faceUrl,
    ),
    nextId: counter(1),
  };
}
