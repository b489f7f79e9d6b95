/*
 * Fills a world with its first albums: one for each enrolled child in each of the two semesters.
 * `makeArchive` builds the bare album, then `filledPages` and `evaluation` return the fields to
 * lay over it, and `makeRecords` supplies the records. `archiveOf` also uses `makeArchive` alone,
 * for children without an album, so what it returns must be complete by itself.
 */
import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { classInfo } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { enrolled } from '../../school/school.ts';
import { archiveId, makeRecords } from './album/recordSeeds.ts';
import { comments } from './evaluation/commentLibrary.ts';
import { topicsOf } from './evaluation/evaluationTopics.ts';
import type { Archive, ClassSettings, SchoolSettings, Semester } from './records.ts';
import { semesters } from './semesters.ts';
import { evaluationGradeOf } from './settings/settingSeeds.ts';

/**
 * Each child's albums of this semester and the one before. This semester, child 511 has not filled any of the family's pages
 * yet, and other children lack some.
 */
export function makeGrowthArchives(world: World) {
  const archives = semesters(world).flatMap((semester) =>
    enrolled(world).map((student): [number, Archive] => {
      const archive = makeArchive(world, semester.id, student);
      // Both functions read the bare album and return only the fields to replace. When
      // `evaluation` returns nothing, the empty `answers` from `makeArchive` stay.
      Object.assign(
        archive,
        filledPages(world, semester, student, archive),
        evaluation(world, semester, student, archive),
      );
      archive.records = makeRecords(world, semester, student);
      return [archive.id, archive];
    }),
  );
  // The settings start empty because `classSettings` and `schoolSettings` make each entry when it
  // is first asked for. The albums are keyed by the same id that `archiveOf` looks up.
  return {
    archives: new Map(archives),
    classes: new Map<string, ClassSettings>(),
    schools: new Map<number, SchoolSettings>(),
    nextId: counter(1_000_001),
  };
}

const parentWords = [
  '宝贝，谢谢你每天都牵着我的手。愿你一直这样好奇，这样爱笑，慢慢长大，不着急。',
  '从第一天哭着进园，到现在跑着进园，你比我们想象的勇敢多了。爸爸妈妈永远是你的后援团！',
  '希望你记得今天的风、今天的朋友，还有自己种下的那颗豆子。',
];
const teacherWords = [
  '你总是第一个发现谁不开心，然后悄悄坐到他旁边。这份温柔，请一直带着。',
  '你的问题常常让老师也要去翻书，真是一个了不起的小科学家！',
  '这学期你学会了等待，也学会了大声说出自己的想法。老师为你骄傲。',
];

/** The evaluation of a child. This semester only some children have one, and it is incomplete; last semester's is complete. */
function evaluation(world: World, { id: semesterId, isRunning }: Semester, { classId }: Student, archive: Archive) {
  const random = randomFrom('evaluation', archive.id);
  // The finished semester skips this draw, so each of its albums gets an evaluation.
  if (isRunning && random.chance(0.6)) return {};
  const topics = topicsOf(evaluationGradeOf(world, semesterId, classId));
  // A topic without options is a comment: its `optionId` is '' and it gets a text instead. A topic
  // with options has an empty `content`.
  const answers = topics
    .filter(() => !isRunning || random.chance(0.6))
    .map(({ topicId, evaluationOption }) => ({
      topicId,
      optionId: evaluationOption[random.between(1, 2)]?.optionId ?? ('' as const),
      content: evaluationOption.length > 0 ? '' : random.pick(comments[0] ?? []).content,
    }));
  // Only the finished semester has a report; in the running one the field is absent.
  return isRunning ? { answers } : { answers, report: answers };
}

/** An album that only has the child's own profile. The ids of its single pages end in their type. */
export function makeArchive(world: World, semesterId: number, student: Student): Archive {
  const id = archiveId(semesterId, student.id);
  const { name, avatar, gender, birthday } = student;
  // The age is counted at the world's present time, also in an album of the earlier semester. Like
  // the name and class, it is fixed when the album is made and doesn't follow later changes to the
  // student.
  const age = String(world.now().diff(moment(birthday), 'year'));
  const profile = { name, avatar, gender: gender === 1 ? '男' : '女', class: classInfo(world, student).className, age };
  // The page ids leave two digits for the type: album 123 has its profile at 12303 and its family
  // page at 12304. A `changeTime` of 0 lies so far back that `isLayoutRunning` is false for a new
  // album.
  return {
    ...{ id, semesterId, studentId: student.id, records: [], answers: [], changeTime: 0, isOrdered: false },
    profile: { recordId: id * 100 + 3, content: profile },
    family: { recordId: id * 100 + 4 },
    parentWords: { recordId: id * 100 + 5 },
    teacherWords: { recordId: id * 100 + 6 },
  };
}

function filledPages(world: World, { isRunning }: Semester, { id, name }: Student, archive: Archive) {
  const random = randomFrom('archive pages', archive.id);
  // This is a function so that each page gets its own draw: in the running semester a child can
  // have the family page but not the parents' words. In the finished semester both are filled.
  const isFilled = () => !isRunning || (random.chance(0.6) && id !== 511);
  const image = `${world.mediaUrl}/production/photos/${random.pick(['house-with-garden', 'sunflower', 'national-park'])}.jpg`;
  const family = { image, describe: `我们是${name}的一家人，喜欢一起做饭、看绘本，周末去公园。` };
  // Spreading the old page keeps its `recordId` and adds only the content. The teacher's words
  // stay unwritten while the semester runs.
  return {
    isOrdered: !isRunning && random.chance(0.3),
    family: isFilled() ? { ...archive.family, content: family } : archive.family,
    parentWords: isFilled()
      ? { ...archive.parentWords, content: { message: random.pick(parentWords) } }
      : archive.parentWords,
    teacherWords: isRunning
      ? archive.teacherWords
      : { ...archive.teacherWords, content: { message: `${name}，${random.pick(teacherWords)}` } },
  };
}
