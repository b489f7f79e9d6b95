import dayjs from 'dayjs';
import { counter, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Student } from '../../school/records.ts';
import { allClasses, enrolled, school, studentsOf } from '../../school/school.ts';
import type { Note } from './records.ts';

/** Notes of the last days from every class; those of today wait to be read. */
export function makeNotes(world: World) {
  const nextId = counter(1);
  const random = randomFrom(41);
  const { parents } = school(world);
  const isKnown = ({ family }: Student) => family.some(({ parentId }) => parents.get(parentId)?.account);
  const known = enrolled(world).filter(isKnown);
  const others = allClasses(world).flatMap(({ id }) => studentsOf(world, id).slice(2, random.between(4, 9)));

  const list = [...known, ...others, ...known].map((student, index): Note => {
    const daysAgo = index < known.length ? 0 : random.below(6);
    const time = daysAgo === 0 ? dayjs().subtract(index + 1, 'minute') : dayjs().subtract(daysAgo, 'day').hour(7);
    return {
      entrustId: nextId(),
      studentId: student.id,
      parentId: (index < known.length ? student.family[0] : random.pick(student.family))?.parentId ?? 0,
      content: wishes[index % wishes.length] ?? '',
      time: time.unix(),
      isRead: daysAgo > 0,
    };
  });
  return { list: list.sort((a, b) => b.time - a.time), nextId };
}

const wishes = [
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
