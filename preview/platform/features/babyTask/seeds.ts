import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { parentKeys } from '../../school/family.ts';
import type { Class, Student } from '../../school/records.ts';
import { allClasses, familyHasAccount, school, studentsOf, teachersOf } from '../../school/school.ts';
import { songOf } from '../notice/music.ts';
import type { CheckIn, Comment, Media, Task } from './records.ts';
import { templateOf } from './templates.ts';

/**
 * The tasks that the teacher of each class has set in the last weeks, newest first. Those of class 101 have the ids 10101 to
 * 10110. Children whose family has an account have checked in on other days, but not today.
 */
export function makeBabyTasks(world: World) {
  const plannedTasks = allClasses(world).flatMap((one) =>
    assignments.map((each) => ({ ...each, task: taskOf(world, one, each) })),
  );
  const checkIns = plannedTasks.flatMap(({ task, share }) =>
    studentsOf(world, task.classIds[0] ?? 0).flatMap((student) => checkInsOf(world, task, student, share)),
  );
  for (const { task } of plannedTasks) if (task.prize) task.prize.studentIds = winnersOf(checkIns, task);
  return {
    tasks: plannedTasks.map(({ task }) => task).sort((a, b) => b.time - a.time),
    checkIns: checkIns.sort((a, b) => b.time - a.time),
    comments: checkIns.flatMap((checkIn) => commentsOn(world, checkIn)),
    nextId: counter(100_000_000_001), // above the ids of all check-ins
  };
}

/**
 * A task of each class: how many days ago it began (-2 if it begins in two days), how many days it lasts, how many check-ins
 * (`times`) it takes, and how likely a child makes each of them (`share`). A task's id ends in `number`.
 */
type Assignment = {
  number: number;
  templateId: number;
  beganDaysAgo: number;
  days: number;
  times: number;
  share: number;
};

const assignments: Assignment[] = [
  { number: 1, templateId: 1, beganDaysAgo: 8, days: 21, times: 7, share: 0.6 },
  { number: 2, templateId: 6, beganDaysAgo: 1, days: 6, times: 1, share: 0.35 },
  { number: 3, templateId: 10, beganDaysAgo: -2, days: 7, times: 1, share: 0 },
  { number: 4, templateId: 4, beganDaysAgo: 12, days: 7, times: 1, share: 0.9 },
  { number: 5, templateId: 2, beganDaysAgo: 30, days: 7, times: 5, share: 0.3 },
  { number: 6, templateId: 8, beganDaysAgo: 45, days: 14, times: 5, share: 0.1 },
  { number: 7, templateId: 12, beganDaysAgo: 60, days: 7, times: 3, share: 0.1 },
  { number: 8, templateId: 9, beganDaysAgo: 70, days: 3, times: 1, share: 0.2 },
  { number: 9, templateId: 3, beganDaysAgo: 80, days: 5, times: 5, share: 0.1 },
  { number: 10, templateId: 13, beganDaysAgo: 90, days: 5, times: 5, share: 0.1 },
];

function taskOf(
  world: World,
  { id: classId }: Class,
  { number, templateId, beganDaysAgo, days, times }: Assignment,
): Task {
  const template = templateOf(world, templateId);
  const start = world.now().subtract(beganDaysAgo, 'day').startOf('day').hour(8);
  return {
    id: classId * 100 + number,
    title: template?.title ?? '',
    content: template?.content ?? '',
    cover: template?.cover ?? '',
    background: template?.background ?? '',
    resource: template?.resource ?? [],
    start: start.unix(),
    end: start.add(days, 'day').unix(),
    taskCycle: days,
    needClockinNum: times,
    classIds: [classId],
    templateId,
    templateCate: template?.templateCate ?? 0,
    staffId: teachersOf(world, classId)[0]?.id ?? 0,
    // Published on the day before it begins, or yesterday.
    time: start
      .subtract(Math.max(-beganDaysAgo, 0) + 1, 'day')
      .hour(16)
      .minute(number)
      .unix(),
    isOpen: number !== 2,
    prize: number === 4 ? { url: `${world.mediaUrl}/production/photos/wrapped-gift.jpg`, studentIds: [] } : undefined,
    readers: new Set(),
  };
}

/** A child's random check-ins: at most one a day from the task's start on, from 8:00 to 21:00. */
function checkInsOf(world: World, task: Task, student: Student, share: number): CheckIn[] {
  const random = randomFrom('babyTask', task.id, student.id);
  const parents = student.family.map(({ parentId }) => parentId);
  const hasAccount = familyHasAccount(world, student.family);
  const now = world.now();
  const times = Array.from({ length: task.taskCycle }, (_, day) => {
    const time = moment(task.start)
      .add(day, 'day')
      .add(random.below(13 * 60), 'minute');
    return random.chance(share) && time.isBefore(now) && !(hasAccount && time.isSame(now, 'day')) ? [time.unix()] : [];
  }).flat();
  if (times.length > 0 || random.chance(0.6)) task.readers.add(parents[0] ?? 0);
  return times.slice(0, task.needClockinNum).map((time, index) => ({
    id: student.id * 1000 + (task.id % 100) * 30 + index,
    taskId: task.id,
    studentId: student.id,
    parentId: random.pick(parents),
    content: random.pick(reports),
    resource: randomMedia(world, random),
    time,
    likes: new Set(parentKeys(student.family).slice(0, random.below(4))),
  }));
}

/** Random files: none, some pictures, a film or a recording. */
function randomMedia(world: World, random: Random): Media[] {
  const files = (resourceType: Media['resourceType'], urls: string[]) =>
    urls.map((url) => ({ resourceType, url, fileSize: 180_000 }));
  const pictures = (length: number) =>
    files(
      1,
      Array.from({ length }, (_, index) => `${world.mediaUrl}/production/photos/${index}/${random.pick(things)}.jpg`),
    );
  const film = () => files(2, [`${world.mediaUrl}/production/films/${random.pick(['kite', 'balloon'])}.mp4`]);
  const voice = () => files(3, [songOf(world, random.between(1, 4))?.musicUrl ?? '']);
  return random.pick([
    () => [],
    () => pictures(1),
    () => pictures(3),
    () => pictures(9),
    () => [...pictures(2), ...film()],
    () => voice(),
    () => [...pictures(4), ...film(), ...voice()],
  ])();
}

/** Every fourth check-in has a comment by a family of the class, and the teacher's answer to it. */
function commentsOn(world: World, { id, studentId, time }: CheckIn): Comment[] {
  const random = randomFrom('babyTask', 'comment', id);
  if (!random.chance(0.25) || time + 1200 > world.now().unix()) return [];
  const classId = school(world).students.get(studentId)?.classId ?? 0;
  const [teacher] = teachersOf(world, classId);
  const otherStudent = random.pick(studentsOf(world, classId));
  const parentId = otherStudent.family[0]?.parentId ?? 0;
  const first: Comment = {
    id,
    checkInId: id,
    author: { parentId, studentId: otherStudent.id },
    content: random.pick(praise),
    time: time + 600,
  };
  const answer = { ...first, id: id + 500, content: '谢谢您的鼓励！', time: time + 1200, answered: first };
  return teacher ? [{ ...answer, author: { staffId: teacher.id } }, first] : [first];
}

/** The children with an odd id who have checked in. */
const winnersOf = (checkIns: CheckIn[], { id }: Task) =>
  checkIns.filter(({ taskId, studentId }) => taskId === id && studentId % 2 === 1).map(({ studentId }) => studentId);

const reports = [
  '今天比昨天更认真，自己主动提出要完成任务！',
  '第一次尝试有点紧张，做完以后特别开心。',
  '爸爸也一起参加了，全家人笑成一团。',
  '今天有点累，不过还是坚持下来了，给宝贝点赞。',
  '孩子说明天还要再来一次。',
  '一开始不太会，慢慢就找到了窍门。我们把过程都拍了下来：先准备材料，再一步一步地做，最后还给爷爷奶奶展示了一遍。',
  '打卡！',
];

const praise = ['太棒了！', '好厉害，我们也要加油。', '笑得真开心。', '请问这是在哪里呀？', '向宝贝学习！'];

const things = ['open-book', 'kite', 'sunflower', 'teddy-bear', 'balloon', 'artist-palette', 'maple-leaf', 'rainbow'];
