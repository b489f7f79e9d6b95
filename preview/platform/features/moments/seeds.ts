/*
 * Builds the sample moments and comments of a school, and the labels that moments refer to.
 * `makeMoments` combines each class with each scene: `momentOf` derives id, author, pictures,
 * labels and status from the class id and the scene's position, and `commentOn` then derives at
 * most one comment from the finished moment. Because so much hangs on positions, inserting or
 * reordering scenes changes ids, authors and what waits for a review.
 */
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { allClasses, studentsOf, teachersOf } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { songOf } from '../notice/music.ts';
import type { ClassMoment, MomentComment, MomentMedia } from './records.ts';

/**
 * The moments of each class from the last weeks, newest first; 101001 is the newest of class 101. In each class one moment by a
 * parent and three comments wait for a review.
 */
export function makeMoments(world: World) {
  // `momentOf` and `commentOn` return an empty array when nobody can be the author, and `flatMap`
  // drops it.
  const moments = allClasses(world).flatMap(({ id }) => scenes.flatMap((_, index) => momentOf(world, id, index)));
  const newestFirst = (a: { time: number }, b: { time: number }) => b.time - a.time;
  // New ids start above the seeded ones as long as class ids stay below 1000: class 999 ends at
  // 999012.
  return {
    moments: moments.sort(newestFirst),
    comments: moments.flatMap((moment) => commentOn(world, moment)).sort(newestFirst),
    nextId: counter(1_000_001),
  };
}

/** A moment of a class; every fifth is by a parent. A class without people has none. */
function momentOf(world: World, classId: number, sceneIndex: number): ClassMoment | [] {
  // Scene 0 of class 101 gets 101001. The last three digits are the scene's position from 1, which
  // `commentOn` reads back with `id % 1000`.
  const id = classId * 1000 + sceneIndex + 1;
  const random = randomFrom('moment', id);
  const students = studentsOf(world, classId).slice(0, 20);
  const student = students[random.below(students.length)];
  const parentId = student?.family[0]?.parentId;
  const teachers = teachersOf(world, classId);
  const teacher = teachers[sceneIndex % teachers.length];
  // Scenes 1, 6 and 11 go to a parent. If the chosen child has no parent on record, a teacher
  // takes over; without a teacher there is no author and the moment is dropped below.
  const author =
    sceneIndex % 5 === 1 && student && parentId
      ? { parentId, studentId: student.id }
      : teacher && { staffId: teacher.id };
  const [title, content, ...things] = scenes[sceneIndex] ?? scenes[0];
  if (!author) return [];

  // The number of pictures depends on the scene: scene 1 has 12, scene 3 just one. The things
  // repeat when they run out, so with three things picture 4 shows the second (4 % 3 = 1).
  const pictures = Array.from({ length: [3, 12, 10, 1, 9][sceneIndex % 5] ?? 3 }, (_, index) => {
    const shownStudents = students.filter(() => random.chance(0.2));
    const studentIds = shownStudents.map((one) => one.id);
    return picture(world, things[index % things.length] ?? 'camera', index, studentIds);
  });
  // Scene 2, for example, gets labels 3 and 13, and a film and a recording after its pictures
  // because 2 % 4 is 2. Scene 1 is the one that waits.
  return {
    ...{ id, classId, author, title, content },
    time: schoolTimeAgo(world, sceneIndex * 3, random.between(30, 400)).unix(),
    labelIds: [1 + (sceneIndex % 5), 11 + (sceneIndex % 4)],
    media: [...pictures, ...(sceneIndex % 4 === 2 ? [film(world), sound(world)] : [])],
    status: sceneIndex === 1 ? 2 : 1,
  };
}

/** A comment on a moment by a parent of the class. Comments on the newest moments wait for a review. */
function commentOn(world: World, { id, classId, time }: ClassMoment): MomentComment | [] {
  // The remainder picks one of the first seven children, so 101001 gives index 5. A smaller class
  // may have no child there, and the moment then has no comment.
  const student = studentsOf(world, classId)[id % 7];
  const parentId = student?.family[0]?.parentId;
  if (!student || !parentId) return [];
  return {
    ...{ id, momentId: id, author: { parentId, studentId: student.id } },
    content: comments[id % comments.length] ?? '',
    time: time + 600,
    status: id % 1000 <= 3 ? 2 : 1,
  };
}

/** `number` gives each file its own address, as uploads have. */
const picture = ({ mediaUrl }: World, thing: string, number: number, studentIds: number[]): MomentMedia => ({
  type: 1,
  url: `${mediaUrl}/production/photos/${number}/${thing}.jpg`,
  cover: '',
  size: 180_000 + number,
  studentIds,
});
const film = ({ mediaUrl }: World): MomentMedia => ({
  type: 2,
  url: `${mediaUrl}/production/films/kite.mp4`,
  cover: `${mediaUrl}/production/photos/kite.jpg`,
  size: 900_000,
  studentIds: [],
});
/**
 * Borrows song 5 of the notice library, so a change in the order of songs changes this recording.
 */
const sound = (world: World): MomentMedia => ({
  type: 3,
  url: songOf(world, 5)?.musicUrl ?? '',
  cover: '',
  size: 200_000,
  studentIds: [],
});

/**
 * `momentOf` computes label ids from these two ranges, 1 to 5 and 11 to 14; keep both in step.
 */
export const labels = [
  ...['健康', '语言', '社会', '科学', '艺术'].map((name, index) => ({ labelId: index + 1, name, type: 1 })),
  ...['户外活动', '区域游戏', '生活环节', '节日活动'].map((name, index) => ({ labelId: index + 11, name, type: 2 })),
];

/** Title, text, and the things on the pictures. */
const scenes = [
  ['秋游农场', '今天我们去了农场，孩子们喂了小羊，还亲手拔了萝卜！', 'ewe', 'carrot', 'tractor', 'sunflower'],
  ['周末烘焙', '周末和宝贝一起做了小饼干，带来和小朋友们分享。', 'cookie', 'bread', 'cupcake'],
  ['积木搭建', '区域活动时间，大家合作搭起了一座很高很高的城堡。', 'castle', 'brick', 'puzzle-piece'],
  ['消防演练', '听到警报声，孩子们弯腰捂鼻，两分钟全部安全撤离。', 'fire-engine'],
  ['户外放风筝', '风很大，正好放风筝。', 'kite', 'sun', 'cloud', 'deciduous-tree'],
  ['水果拼盘', '用苹果、香蕉和葡萄拼出了自己喜欢的小动物。', 'red-apple', 'banana', 'grapes'],
  ['亲子阅读', '昨晚读完了一整本绘本，他自己讲给弟弟听。', 'open-book', 'books'],
  ['小小音乐会', '每个人都选了一种乐器，一起演奏了《小星星》。', 'drum', 'violin', 'musical-notes'],
  ['种子发芽了', '一周前种下的豆子终于冒出了嫩芽，孩子们高兴极了。', 'seedling'],
  ['沙池寻宝', '沙池里藏着贝壳和小石头，看谁找到的最多。', 'spiral-shell', 'bucket', 'rock'],
  ['彩泥手工', '用彩泥捏出了一家人。', 'artist-palette', 'teddy-bear'],
  ['雨天踩水坑', '穿上雨鞋，下雨天也可以很快乐。', 'umbrella-with-rain-drops', 'droplet', 'rainbow'],
] as const;

const comments = [
  '太棒了！',
  '孩子回家一直在说这件事。',
  '谢谢老师，辛苦了！',
  '照片拍得真好，可以多发几张吗？',
  '下次我们也想参加。',
];
