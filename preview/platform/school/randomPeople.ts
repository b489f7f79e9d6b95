import { randomFrom } from '../core/random.ts';
import type { Colleague, Family } from './namedPeople.ts';
import { childName, familyName, fullName } from './names.ts';
import type { Class } from './records.ts';

// People without an account. All about them depends only on their id, so that adding one changes nobody else.

/** The class's family of that number. In class 101, family 12 has the child 10100121. */
export function randomFamily({ id, name: className }: Class, number: number): Family {
  const first = id * 100_000 + number * 10;
  const random = randomFrom('family', first);
  const surname = familyName(random);
  const kind = random.pick(['boy', 'girl'] as const);
  const parents: Family['parents'] = [
    { id: first + 5, name: fullName(random, 'woman'), kind: 'woman', relation: 2 },
    { id: first + 6, name: fullName(random, 'man', surname), kind: 'man', relation: 1 },
    { id: first + 7, name: fullName(random, 'grandma'), kind: 'grandma', relation: random.pick([4, 6]) },
    { id: first + 8, name: fullName(random, 'grandpa', surname), kind: 'grandpa', relation: 3 },
  ];
  return {
    children: [{ id: first + 1, name: childName(surname, kind, id + number), kind, className }],
    parents: parents.slice(0, random.between(1, 4)),
  };
}

export function randomColleague(id: number, role: string, department: string, className?: string): Colleague {
  const random = randomFrom('colleague', id);
  const kind = /保安|厨师/.test(role) || random.chance(0.1) ? 'man' : 'woman';
  return { id, name: fullName(random, kind), kind, role, department, className };
}
