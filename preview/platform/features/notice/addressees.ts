import type { PersonKey } from '../../core/account.ts';
import type { World } from '../../core/world.ts';
import { parentKeys } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { enrolled, school } from '../../school/school.ts';
import type { Notice, Reaction } from './records.ts';

/** Someone to whom a notice is addressed: a member of staff, or a child, whose family reads and signs. */
export type Addressee = {
  name: string;
  avatar: string;
  /** 0 for staff. */
  classId: number;
  /** The people who can read and sign for them. */
  people: PersonKey[];
};

export function addresseesOf(world: World, { scopeType, scope }: Pick<Notice, 'scopeType' | 'scope'>): Addressee[] {
  const isAddressed = ({ id, classId }: Student) =>
    scopeType === 4 || (scopeType === 1 && scope.includes(classId)) || (scopeType === 2 && scope.includes(id));
  const children = enrolled(world)
    .filter(isAddressed)
    .map(({ name, avatar, classId, family }) => ({ name, avatar, classId, people: parentKeys(family) }));
  const staff = [...school(world).staff.values()]
    .filter(({ id }) => scopeType === 4 || (scopeType === 3 && scope.includes(id)))
    .map(({ id, name, avatar }) => ({ name, avatar, classId: 0, people: [`staff ${id}` as const] }));
  return [...staff, ...children];
}

/** The reaction for one addressee: the first reading and, if anyone has signed, the signature. */
export function reactionTo({ reactions }: Notice, { people }: Addressee): Reaction {
  const found = people.flatMap((one) => reactions.get(one) ?? []).sort((a, b) => a.readTime - b.readTime);
  const signed = found.find(({ signUrl }) => signUrl);
  return {
    readTime: found[0]?.readTime ?? 0,
    signUrl: signed?.signUrl ?? '',
    signTime: signed?.signTime ?? 0,
  };
}
