import { userIdOf } from '../core/account.ts';
import { refuse } from '../core/reply.ts';
import type { Asker } from '../core/router.ts';
import type { World } from '../core/world.ts';
import { chosenChild } from './family.ts';
import type { Author } from './records.ts';
import { relations, school } from './school.ts';

/** The user as an author. A parent writes for the child that is chosen in the host. */
export function authorOf({ world, user }: Asker): Author {
  if (user.app === 'teacher') return { staffId: userIdOf(user) };
  const child = chosenChild(world, user) ?? refuse(400, '请先选择孩子');
  return { parentId: userIdOf(user), studentId: child.id };
}

/** The author's name and picture for lists; a parent is named after the child, "李沐辰妈妈". Works after they have left, too. */
export function describeAuthor(world: World, author: Author) {
  const { staff, students, parents } = school(world);
  if ('staffId' in author) {
    const { title, avatar } = staff.get(author.staffId) ?? { title: '已离职教职工', avatar: '' };
    return { name: title, avatar };
  }
  const student = students.get(author.studentId);
  const relation = student?.family.find(({ parentId }) => parentId === author.parentId)?.relation ?? 0;
  return {
    name: (student?.name ?? '') + (relations[relation - 1]?.name ?? '家长'),
    avatar: parents.get(author.parentId)?.avatar ?? '',
  };
}
