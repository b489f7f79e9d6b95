import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Student } from '../../school/records.ts';
import { enrolled, familyHasAccount } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { Note } from './records.ts';

/**
 * Notes of the last days from every class. Families with an account have just written another one, which is still unread; note 1
 * is that of the first family.
 */
export function makeNotes(world: World) {
  const studentsWithAccount = enrolled(world).filter(({ family }) => familyHasAccount(world, family));

  const today = studentsWithAccount.map((student, index): Note => {
    const time = schoolTimeAgo(world, 0, index + 1).unix();
    return { ...noteOf(student, index + 1), parentId: student.family[0]?.parentId ?? 0, time, isRead: false };
  });
  const before = enrolled(world).flatMap((student): Note[] => {
    const random = randomFrom('entrust', student.id);
    if (student.family.length === 0) return [];
    if (!random.chance(0.2) && !studentsWithAccount.includes(student)) return [];
    const time = world.now().subtract(random.between(1, 5), 'day').hour(7).minute(random.below(60)).unix();
    return [{ ...noteOf(student, student.id), parentId: random.pick(student.family).parentId, time, isRead: true }];
  });
  return { list: [...today, ...before].sort((a, b) => b.time - a.time), nextId: counter(10_001) };
}

const noteOf = ({ id: studentId }: Student, entrustId: number) => ({
  entrustId,
  studentId,
  content: contents[entrustId % contents.length] ?? '',
});

const contents = [
  '孩子今天有点咳嗽，请提醒多喝温水，户外活动时把外套穿上。',
  '今天由奶奶来接，下午四点半左右到，谢谢老师。',
  '昨晚睡得晚，午睡时如果没醒，请让孩子多睡一会儿。',
  '早上没怎么吃早饭，上午点心麻烦老师多留意一下。',
  '书包侧袋里有一套干净衣服，出汗了请帮忙换一下。',
  '孩子右手食指有个小伤口，贴了创可贴，洗手时请帮忙看看。',
  '这两天牙齿松动，吃硬的东西会疼，午餐请切小块一点。',
  '下午两点半要去看牙医，我会提前到门口接。',
  '孩子最近总说想当值日生，如果有机会请让我们试一试。',
];
