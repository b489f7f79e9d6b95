/*
 * Builds the listening records that a world starts with. The teacher account gets six, and up to
 * twelve teachers who have a class get one finished record each. newRecord supplies a complete
 * record that has not begun, and the fields spread over it bring it to the wanted state. The
 * recordings and the report state come from finishedFields.
 */
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Staff } from '../../school/records.ts';
import { school, studentsOf } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import { recordingUrl } from '../../school/talks.ts';
import type { Listening } from './records.ts';
import { talk } from './talk.ts';

/** One teacher's records, one in each state, and some of the last weeks by teachers of many classes. */
export function makeRecords(world: World) {
  // The record ids used below, 1 to 6 and 101 to 112, stay under 1001, where the counter for new
  // ones is set.
  return {
    list: world.scene === 'empty' ? [] : [...recordsOfAccount(world), ...earlierRecords(world)],
    nextId: counter(1001),
  };
}

function recordsOfAccount(world: World): Listening[] {
  const teacher = [...school(world).staff.values()].find(({ account }) => account === 'teacher');
  if (!teacher) return [];
  const now = world.now();
  const finished = finishedFields(world);
  // In this order statusOf gives 5, 6, 1, 2, 3 and 4. An override must follow the spread of
  // finished to take effect. The last record stays at 4 because its step ends only in a day.
  const seeds: (Partial<Listening> & { children: number; days: number })[] = [
    { children: 1, days: 1, ...finished },
    { children: 3, days: 2, ...finished, isNamed: false },
    { children: 2, days: 0, status: 1 },
    { children: 1, days: 0, status: 2 },
    { children: 1, days: 3, status: 3 },
    { children: 2, days: 4, ...finished, readyTime: now.add(1, 'day').unix() },
  ];
  // children and days only feed newRecord and are not stored; seed comes last, to override the
  // defaults.
  return seeds.map(({ children, days, ...seed }, index) => ({
    ...newRecord(world, teacher, index + 1, children, days),
    ...seed,
  }));
}

function earlierRecords(world: World): Listening[] {
  const teachers = [...school(world).staff.values()].filter(({ classIds }) => classIds.length > 0);
  // The talks lie 5 to 16 days back, one day further for each teacher.
  return teachers.slice(0, 12).map((teacher, index) => {
    const children = randomFrom('listening', teacher.id).pick([1, 1, 2, 3]);
    return { ...newRecord(world, teacher, 101 + index, children, 5 + index), ...finishedFields(world) };
  });
}

/** A talk with the first children of a teacher's class, `days` days ago. */
function newRecord(world: World, teacher: Staff, listeningId: number, children: number, days: number): Listening {
  // The id decides the number of pictures: record 1 has one, record 3 has three, record 4 has
  // none.
  const things = ['artist-palette', 'kite', 'rainbow', 'sunflower'];
  return {
    listeningId,
    staffId: teacher.id,
    studentIds: studentsOf(world, teacher.classIds[0] ?? 0)
      .slice(0, children)
      .map(({ id }) => id),
    contextDescription: '自主绘画后，孩子主动来讲自己的画',
    materials: things.slice(0, listeningId % 4).map((thing, index) => ({
      id: listeningId * 10 + index,
      name: `图片${index + 1}.jpg`,
      url: `${world.mediaUrl}/production/photos/${thing}.jpg`,
      type: 1,
    })),
    startTime: schoolTimeAgo(world, days).unix(),
    status: 1,
    fileUrl: '',
    readyTime: 0,
    isNamed: false,
  };
}

/**
 * readyTime is left at 0, so no step is pending. The const assertion keeps 4 a literal, as the
 * type of status requires.
 */
const finishedFields = (world: World) => ({ status: 4, isNamed: true, fileUrl: recordingUrl(world, talk) }) as const;
