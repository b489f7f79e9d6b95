/*
 * Seeds one student's album with records for a semester. Preset theme scenes go to the class's
 * first teacher and family scenes to the first family member, and a random draw decides which are
 * kept; a running semester also gets imported class moments. All come back in one list sorted by
 * time. Record ids are the archive id times 100 plus a number, so the three sources must keep to
 * separate number ranges.
 */
import { moment } from '../../../core/calendar.ts';
import { randomFrom } from '../../../core/random.ts';
import type { World } from '../../../core/world.ts';
import type { Student } from '../../../school/records.ts';
import { teachersOf } from '../../../school/school.ts';
import { classMoments } from '../../moments/moments.ts';
import type { ClassMoment } from '../../moments/records.ts';
import { FAMILY_THEME, type RecordMedia, type Semester, type ThemeRecord } from '../records.ts';
import { familyTheme, presetThemes, type Scene } from '../settings/presetThemes.ts';
import { themeIdOf } from '../settings/settingSeeds.ts';

/**
 * Semester 3 and student 511 give 300000511. Student ids must stay below 100 million, or two pairs
 * could share an id.
 */
export const archiveId = (semesterId: number, studentId: number) => semesterId * 100_000_000 + studentId;

/** In seconds. `TEN` is ten in the morning. */
const DAY = 24 * 3600;
const TEN = 10 * 3600;

/** The records of a semester so far: some by teachers, some by parents, and some imported class moments. */
export function makeRecords(world: World, semester: Semester, student: Student): ThemeRecord[] {
  const teacher = teachersOf(world, student.classId)[0];
  const parentId = student.family[0]?.parentId;
  const start = moment(semester.startDate);
  // The shorter of the time so far and the whole semester, so a running semester gets no records
  // from the future. Before the start it is below 1, and there are no records.
  const days = Math.min(world.now().diff(start, 'day'), moment(semester.endDate).diff(start, 'day'));
  if (!teacher || !parentId || days < 1) return [];

  const { isRunning } = semester;
  const archive = archiveId(semester.id, student.id);
  const random = randomFrom('archive records', archive);
  // Returns one record or none, so that `flatMap` drops the skipped ones. `number` must stay below
  // 100 to fit into the record id.
  const makeRecord = (themeId: number, author: ThemeRecord['author'], scene: Scene, number: number, share: number) => {
    const time = start.unix() + random.below(days) * DAY + TEN + random.below(60) * 60;
    const [title, content, ...things] = scene;
    const media = things.map((thing, index) => fileOf(world, thing, number * 10 + index));
    const record = { id: archive * 100 + number, themeId, author, title, content, time, momentId: 0, media };
    return random.chance(share) ? [record] : [];
  };
  // Each theme has five numbers: the second scene of the third theme gets 10 + 2 * 5 + 1 = 21. A
  // sixth scene would take the next theme's first number.
  const teacherRecords = presetThemes.flatMap(({ scenes }, themeIndex) =>
    scenes.flatMap((scene, index) =>
      makeRecord(
        themeIdOf(semester.id, student.classId, themeIndex),
        { staffId: teacher.id },
        scene,
        10 + themeIndex * 5 + index,
        isRunning ? 0.35 : 0.6,
      ),
    ),
  );
  const parentRecords = familyTheme.scenes.flatMap((scene, index) =>
    makeRecord(FAMILY_THEME, { parentId, studentId: student.id }, scene, 50 + index, 0.4),
  );
  const importedRecords = isRunning ? momentRecords(world, semester, student) : [];
  return [...teacherRecords, ...parentRecords, ...importedRecords].sort((a, b) => a.time - b.time);
}

/** Two moments of each class, which are in the albums of the children on their pictures. */
function momentRecords(world: World, semester: Semester, { id: studentId, classId }: Student): ThemeRecord[] {
  // Class 101 gives 101006 and 101009.
  const importedIds = [6, 9].map((number) => classId * 1000 + number);
  const found = classMoments(world).moments.filter(({ id }) => importedIds.includes(id));
  return found.flatMap(({ id, author, title, content, time, media }, index) => {
    // Takes at most nine pictures with this child; without any, the moment isn't in the album.
    const own = media.filter((one) => one.type === 1 && one.studentIds.includes(studentId)).slice(0, 9);
    if (own.length === 0) return [];
    const record = { id: archiveId(semester.id, studentId) * 100 + 60 + index, title, content, time, momentId: id };
    const themeId = themeIdOf(semester.id, classId, 4 - index);
    return [{ ...record, themeId, author, media: own.map((one) => recordMedia(one, id)) }];
  });
}

const recordMedia = ({ type, url, size, cover }: ClassMoment['media'][number], momentId: number): RecordMedia => ({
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
