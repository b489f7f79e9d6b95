import type { Ticks } from '#/components/choosing/ticks';
import type { StudentServiceStatus } from '#/screens/tavrelBaby/requests/proxyOpen';
import type { Id } from '#/services/serviceAddresses';
import { baseOf, type ServedParent } from './serviceState';

/** For whom the service is opened: a parent of one child, or a child. */
export type ProxyOpenSelection = {
  /** "0" where it is for a child. */
  parentId: Id;
  parentName: string;
  studentId: Id;
  studentName: string;
  /** The time to which the new duration is added, in Unix seconds; undefined for a child. */
  expirationTime?: number;
};

/** A child, or one of the child's parents. */
export type Line = {
  title: string;
  avatar?: string;
  isParent?: boolean;
  /** The ids that are ticked with this line. If parents are chosen, a child's line has the ids of all its parents. */
  ids: string[];
  /** The parent whose service is shown. */
  service?: ServedParent;
  /** The person who is chosen with this line; undefined if the line only ticks the parents below it. */
  person?: ProxyOpenSelection;
};

/** `isForChildren`: the school opens the service for children, and not for each of their parents. */
export function linesOf(student: StudentServiceStatus, isForChildren: boolean): Line[] {
  const { studentId, studentName, avatar } = student;
  const parents = student.parentList ?? [];
  const child = { title: studentName, avatar, ids: [String(studentId)] };
  if (isForChildren) {
    return [{ ...child, service: parents[0], person: { studentId, studentName, parentId: '0', parentName: '' } }];
  }
  // A parent can have several children in a class.
  const lines = parents.map((service) => {
    const { parentId, parentName, mobile } = service;
    const person = { studentId, studentName, parentId, parentName };
    const title = mobile ? `${parentName ?? ''}(${mobile})` : parentName;
    return { title, isParent: true, ids: [`${studentId} ${parentId}`], service, person };
  });
  return [{ ...child, ids: lines.length > 0 ? lines.flatMap(({ ids }) => ids) : child.ids }, ...lines];
}

/** The lines that choose a person, by the id that is ticked. */
export const choicesOf = (lines: readonly Line[]) =>
  new Map(lines.flatMap((line) => (line.person ? line.ids.map((id) => [id as Id, line] as const) : [])));

/** The ticked people, in the order in which they were ticked. `now` is in ms. */
export const chosenOf = (choices: ReadonlyMap<Id, Line>, ticks: Ticks, now: number): ProxyOpenSelection[] =>
  [...ticks].flatMap((id) => {
    const { person, isParent, service } = choices.get(id) ?? {};
    if (!person) return [];
    return isParent && service ? { ...person, expirationTime: baseOf(service, now) } : person;
  });
