import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { ownClasses } from '../../school/ownClasses.ts';
import type { Student } from '../../school/records.ts';
import { findClass, school, studentsOf } from '../../school/school.ts';
import { semesters } from '../growthArchives/semesters.ts';
import { domainName } from './catalogue.ts';
import type { ChildReviews, Item, Kind, Period } from './records.ts';
import { makeContactBook } from './seeds.ts';

export const contactBook = perWorld(makeContactBook);

/** The semesters of the growth archives, with their school year and `type`: 1 first half, 2 second half. */
export const terms = (world: World) =>
  semesters(world).map((semester) => {
    const [year = 0, month = 0] = semester.startDate.split('-').map(Number);
    return month >= 8 ? { ...semester, year, type: 1 } : { ...semester, year: year - 1, type: 2 };
  });

export const findTerm = (world: World, { year, type }: { year: number; type: number }) =>
  terms(world).find((term) => term.year === year && term.type === type) ?? refuse(404, '该学期不存在');

/** Newest first. */
export const periodsOf = (world: World, classId: number, semesterId?: number) =>
  contactBook(world)
    .periods.filter((period) => period.classId === classId && (semesterId ?? period.semesterId) === period.semesterId)
    .sort((a, b) => b.startDate.localeCompare(a.startDate) || b.id - a.id);

/** Returns the period of that id; refuses a user who may not see it. */
export function findPeriod(call: Asker, id: number): Period {
  const { world, user } = call;
  const period = contactBook(world).periods.find((one) => one.id === id);
  if (!period) return refuse(404, '该期家园联系册不存在或已删除');
  const isOwn =
    user.app === 'teacher'
      ? ownClasses(call).some(({ id }) => id === period.classId)
      : childrenOf(world, period).some(({ id }) => id === chosenChild(world, user)?.id);
  return isOwn ? period : refuse(403, '只能查看自己班级的家园联系册');
}

/** The children who are in the class now, and those who have left it but have a review. */
export const childrenOf = (world: World, { classId, reviews }: Period): Student[] => {
  const formerStudents = [...reviews.keys()].flatMap((id) => school(world).students.get(id) ?? []);
  return [...new Set([...studentsOf(world, classId), ...formerStudents])];
};

const noReviews: ChildReviews = { isSent: false, isRead: false };

/** Each child with the state of its reviews. */
export const reviewsOf = (world: World, period: Period) =>
  childrenOf(world, period).map((student) => ({ student, ...(period.reviews.get(student.id) ?? noReviews) }));

/** The items on which the class's grade is rated now. */
export function chosenItems(world: World, { classId }: Period, kind: Kind): Item[] {
  const { settings, items } = contactBook(world);
  const codes = settings.get(findClass(world, classId).grade.id)?.chosen[kind].codes ?? [];
  return items.filter(({ code, isDeleted }) => codes.includes(code) && !isDeleted);
}

export const describeItem = ({ code, name, kind, domain, isBase, isOwn }: Item) => ({
  ...{ code, name, type: domain, type_name: domainName(kind, domain) },
  ...{ is_base: Number(isBase), is_system: isOwn ? 0 : 1 },
});
