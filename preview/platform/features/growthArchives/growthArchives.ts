import { id, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { ownStudent } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { findClass, findStudent, studentsOf } from '../../school/school.ts';
import { archiveId } from './album/recordSeeds.ts';
import type { Archive, ClassSettings, SchoolSettings } from './records.ts';
import { makeArchive, makeGrowthArchives } from './seeds.ts';
import { findSemester, runningSemester } from './semesters.ts';
import { makeClassSettings, makeSchoolSettings } from './settings/settingSeeds.ts';

/** The albums by their ids, and the settings of classes and the school for each semester. */
export const growthArchives = perWorld(makeGrowthArchives);

/** A child's album. It is created at first use, also for children who have joined the school since. */
export function archiveOf(world: World, semesterId: number, student: Student): Archive {
  const { archives } = growthArchives(world);
  const found = archives.get(archiveId(semesterId, student.id)) ?? makeArchive(world, semesterId, student);
  archives.set(found.id, found);
  return found;
}

export const archivesOf = (world: World, semesterId: number, classId: number) =>
  studentsOf(world, classId).map((student) => archiveOf(world, semesterId, student));

/** Returns the album that a query or a body names; refuses a user who may not see it. */
export function findArchive(asker: Asker, source: unknown): Archive {
  const { archivesId } = read(source, { archivesId: id('档案') });
  const found = growthArchives(asker.world).archives.get(archivesId) ?? refuse(404, '该档案不存在');
  ownStudent(asker, found.studentId);
  return found;
}

/** Like `findArchive`, but for changes: refuses albums of earlier semesters. */
export function findArchiveToChange(asker: Asker, source: unknown): Archive {
  const found = findArchive(asker, source);
  return found.semesterId === runningSemester(asker.world).id ? found : refuse(400, '往期档案不能修改');
}

export const classOfArchive = (world: World, { studentId }: Archive) => findStudent(world, studentId).classId;

export function classSettings(world: World, semesterId: number, classId: number): ClassSettings {
  const { classes } = growthArchives(world);
  const key = `${semesterId}/${classId}`;
  const found = classes.get(key) ?? makeClassSettings(world, semesterId, classId);
  classes.set(key, found);
  return found;
}

/** The settings of the class and the semester that a query or a body names. */
export function requestedSettings(world: World, source: unknown): ClassSettings {
  const { deptId, semesterId } = read(source, { deptId: id('班级'), semesterId: id('学期') });
  return classSettings(world, findSemester(world, semesterId).id, findClass(world, deptId).id);
}

/** The albums to which a class's settings apply. */
export const archivesWith = (world: World, { semesterId, classId }: ClassSettings) =>
  archivesOf(world, semesterId, classId);

export function schoolSettings(world: World, semesterId: number): SchoolSettings {
  const { schools } = growthArchives(world);
  const found = schools.get(semesterId) ?? makeSchoolSettings(world, semesterId);
  schools.set(semesterId, found);
  return found;
}

const LAYOUT_TIME = 1500;

/** Marks albums as changed, so that their pages are laid out again. */
export function markChanged(world: World, ...archives: Archive[]) {
  for (const archive of archives) archive.changeTime = world.now().valueOf();
}

export function isLayoutRunning(world: World, { changeTime }: Archive) {
  const age = world.now().valueOf() - changeTime;
  return age >= 0 && age < LAYOUT_TIME;
}
