import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { classInfo } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { allClasses, enrolled, isAdmin, school, teachersOf } from '../../school/school.ts';
import { classMoments } from '../moments/moments.ts';
import type { ClassMoment } from '../moments/records.ts';
import { familyTheme, presetThemes, type Scene } from './presetThemes.ts';
import {
  type Archive,
  type ClassSettings,
  FAMILY_THEME,
  type RecordMedia,
  type SchoolProfile,
  type SchoolSettings,
  type Semester,
  type ThemeRecord,
} from './records.ts';
import { runningSemester, semesters } from './semesters.ts';

/**
 * An album of each child for this semester and the one before it. The pages that families fill are still empty now for the
 * child 511, and here and there for others.
 */
export function makeGrowthArchives(world: World) {
  const archives = semesters(world).flatMap((semester) =>
    enrolled(world).map((student): [number, Archive] => {
      const empty = makeArchive(world, semester.id, student);
      return [
        empty.id,
        { ...empty, ...filledPages(world, semester, student, empty), records: records(world, semester, student) },
      ];
    }),
  );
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

export const archiveId = (semesterId: number, studentId: number) => semesterId * 100_000_000 + studentId;

/** An empty album: of its single pages only the child's own one is filled. Their ids end in their kind. */
export function makeArchive(world: World, semesterId: number, student: Student): Archive {
  const id = archiveId(semesterId, student.id);
  const { name, avatar, gender, birthday } = student;
  const age = String(world.now().diff(moment(birthday), 'year'));
  const profile = { name, avatar, gender: gender === 1 ? '男' : '女', class: classInfo(world, student).className, age };
  return {
    ...{ id, semesterId, studentId: student.id, records: [], answers: [], changeTime: 0, isOrdered: false },
    profile: { recordId: id * 100 + 3, content: profile },
    family: { recordId: id * 100 + 4 },
    parentWords: { recordId: id * 100 + 5 },
    teacherWords: { recordId: id * 100 + 6 },
  };
}

function filledPages(world: World, semester: Semester, { id, name }: Student, archive: Archive) {
  const random = randomFrom('archive pages', archive.id);
  const isRunning = semester.id === runningSemester(world).id;
  const isFilled = () => !isRunning || (random.chance(0.6) && id !== 511);
  const image = `${world.mediaUrl}/production/photos/${random.pick(['house-with-garden', 'sunflower', 'national-park'])}.jpg`;
  const family = { image, describe: `我们是${name}的一家人，喜欢一起做饭、看绘本，周末去公园。` };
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

/** What a semester has brought so far: some of the scenes that teachers tell, some of the parents', and class moments. */
function records(world: World, semester: Semester, student: Student): ThemeRecord[] {
  const teacher = teachersOf(world, student.classId)[0];
  const parentId = student.family[0]?.parentId;
  const start = moment(semester.startDate);
  const days = Math.min(world.now().diff(start, 'day'), moment(semester.endDate).diff(start, 'day'));
  if (!teacher || !parentId || days < 1) return [];

  const isRunning = semester.id === runningSemester(world).id;
  const archive = archiveId(semester.id, student.id);
  const random = randomFrom('archive records', archive);
  const tell = (themeId: number, author: ThemeRecord['author'], scene: Scene, number: number, share: number) => {
    const time = start.add(random.below(days), 'day').hour(10).minute(random.below(60)).unix();
    const [title, content, ...things] = scene;
    const media = things.map((thing, index) => fileOf(world, thing, number * 10 + index));
    const record = { id: archive * 100 + number, themeId, author, title, content, time, momentId: 0, media };
    return random.chance(share) ? [record] : [];
  };
  const told = presetThemes.flatMap(({ scenes }, place) =>
    scenes.flatMap((scene, index) =>
      tell(
        themeIdOf(semester.id, student.classId, place),
        { staffId: teacher.id },
        scene,
        10 + place * 5 + index,
        isRunning ? 0.35 : 0.6,
      ),
    ),
  );
  const ownStories = familyTheme.scenes.flatMap((scene, index) =>
    tell(FAMILY_THEME, { parentId, studentId: student.id }, scene, 50 + index, 0.4),
  );
  const shown = isRunning ? momentRecords(world, semester, student) : [];
  return [...told, ...ownStories, ...shown].sort((a, b) => a.time - b.time);
}

/** Two moments of each class are in the albums of the children who are on their pictures. */
function momentRecords(world: World, semester: Semester, { id: studentId, classId }: Student): ThemeRecord[] {
  const imported = [6, 9].map((place) => classId * 1000 + place);
  const found = classMoments(world).moments.filter(({ id }) => imported.includes(id));
  return found.flatMap(({ id, author, title, content, time, media }, index) => {
    const own = media.filter((one) => one.type === 1 && one.studentIds.includes(studentId)).slice(0, 9);
    if (own.length === 0) return [];
    const record = { id: archiveId(semester.id, studentId) * 100 + 60 + index, title, content, time, momentId: id };
    const themeId = themeIdOf(semester.id, classId, 4 - index);
    return [{ ...record, themeId, author, media: own.map((one) => recordMedia(one, id)) }];
  });
}

export const recordMedia = (
  { type, url, size, cover }: ClassMoment['media'][number],
  momentId: number,
): RecordMedia => ({
  ...{ resourceType: type, url, fileSize: size, cover },
  sourceId: String(momentId),
});

function fileOf({ mediaUrl }: World, thing: string, number: number): RecordMedia {
  const isFilm = thing === 'film';
  return {
    resourceType: isFilm ? 2 : 1,
    url: isFilm ? `${mediaUrl}/production/films/kite.mp4` : `${mediaUrl}/production/photos/${number}/${thing}.jpg`,
    fileSize: isFilm ? 900_000 : 180_000,
    cover: isFilm ? `${mediaUrl}/production/photos/kite.jpg` : '',
    sourceId: '',
  };
}

const themeIdOf = (semesterId: number, classId: number, place: number) =>
  semesterId * 10_000_000 + classId * 10 + place + 1;

/** The class 101 writes its teachers' page itself; second classes have no template for their evaluation yet. */
export function makeClassSettings(world: World, semesterId: number, classId: number): ClassSettings {
  const isRunning = semesterId === runningSemester(world).id;
  const teachers = isRunning && classId === 101 ? [] : teachersOf(world, classId).slice(0, 2);
  const grade = allClasses(world).find(({ id }) => id === classId)?.grade.name ?? '';
  return {
    ...{ semesterId, classId },
    themes: presetThemes.map(({ name, intro, labelIds }, place) => ({
      ...{ id: themeIdOf(semesterId, classId, place), name, intro },
      labelIds: [...labelIds],
    })),
    photoWall: { isShown: false, content: {} },
    groupPhoto: { isShown: false, content: {} },
    blessingVideo: { isShown: false, content: {} },
    evaluationGrade: isRunning && classId % 100 === 2 ? 0 : '小中大'.indexOf(grade.charAt(0)) + 1,
    teachers: teachers.map(({ title, avatar }) => ({
      ...{ name: title, avatar },
      intro: '喜欢蹲下来，和孩子们一起看蚂蚁搬家。',
    })),
  };
}

/** The principal's page waits to be written. */
export function makeSchoolSettings(world: World, semesterId: number): SchoolSettings {
  const isNew = world.scene === 'empty';
  const isRunning = semesterId === runningSemester(world).id;
  const principal = [...school(world).staff.values()].find((one) => isAdmin(world, one));
  const profiles: Record<number, SchoolProfile | undefined> = {
    1: {
      name: school(world).name,
      describe:
        '我们在一棵老榕树旁边。孩子们每天有两个小时在户外，种菜、爬树、玩沙、踩水。慢一点，没关系，每个孩子都有自己的时间。',
      image: `${world.mediaUrl}/production/photos/school.jpg`,
    },
    ...(isRunning
      ? {}
      : {
          8: {
            name: principal?.title ?? '',
            describe: '孩子，愿你在这里遇见的第一片天空，是明亮的。',
            avatar: principal?.avatar ?? '',
          },
        }),
  };
  const titles = [
    '我的学校',
    '我的老师',
    '我的资料',
    '家庭介绍',
    '家长寄语',
    '老师寄语',
    '综合素质评价报告',
    '我的园长',
  ];
  return {
    pages: titles.map((title, index) => {
      const type = index + 1;
      const profile = isNew ? undefined : profiles[type];
      return { type, title, isShown: !isNew && (type !== 8 || profile !== undefined), profile };
    }),
    covers: new Map(),
  };
}
