/*
 * Builds the starting settings of a class and of a school for a given semester, from the school's
 * data and the preset themes. The result depends on whether the semester is the running one: there
 * some content is left out, so that pages nobody has written yet also occur. Nothing is stored
 * here, so a caller has to keep the returned object if later edits are to last.
 */
import type { World } from '../../../core/world.ts';
import { allClasses, isAdmin, school, teachersOf } from '../../../school/school.ts';
import type { ClassSettings, SchoolProfile, SchoolSettings } from '../records.ts';
import { runningSemester } from '../semesters.ts';
import { presetThemes } from './presetThemes.ts';

/** The id of a preset theme, by its index. */
export const themeIdOf = (semesterId: number, classId: number, index: number) =>
  semesterId * 10_000_000 + classId * 10 + index + 1;

/** In class 101 the page about the teachers hasn't been written yet this semester. */
export function makeClassSettings(world: World, semesterId: number, classId: number): ClassSettings {
  const isRunning = semesterId === runningSemester(world).id;
  const teachers = isRunning && classId === 101 ? [] : teachersOf(world, classId).slice(0, 2);
  // A theme's id packs semester, class and index: semester 2, class 101, index 0 gives 20,000,000
  // + 1010 + 1 = 20,001,011. Index 10 of class 101 would equal index 0 of class 102, so a class
  // has room for ten presets. `labelIds` is copied, so that editing one class's theme leaves the
  // preset alone.
  return {
    ...{ semesterId, classId },
    themes: presetThemes.map(({ name, intro, labelIds }, index) => ({
      ...{ id: themeIdOf(semesterId, classId, index), name, intro },
      labelIds: [...labelIds],
    })),
    photoWall: { isShown: false, content: {} },
    groupPhoto: { isShown: false, content: {} },
    blessingVideo: { isShown: false, content: {} },
    evaluationGrade: evaluationGradeOf(world, semesterId, classId),
    teachers: teachers.map(({ title, avatar }) => ({
      ...{ name: title, avatar },
      intro: '喜欢蹲下来，和孩子们一起看蚂蚁搬家。',
    })),
  };
}

/** The class's evaluation template. This semester the second class of each grade has none yet. */
export function evaluationGradeOf(world: World, semesterId: number, classId: number): number {
  // Matches classes such as 102 and 202; the 0 stands for no template.
  if (semesterId === runningSemester(world).id && classId % 100 === 2) return 0;
  const grade = allClasses(world).find(({ id }) => id === classId)?.grade.name ?? '';
  // 小 gives 1, 中 gives 2 and 大 gives 3; a name that starts with another character gives -1 + 1 =
  // 0.
  return '小中大'.indexOf(grade.charAt(0)) + 1;
}

/** This semester the principal's page hasn't been written yet. */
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
  // The position decides the type, index + 1, which is also the key in `profiles`. Moving a title
  // would attach another page's profile to it.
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
      // Page 8 is shown only if it has a profile: in the running semester pages 1 to 7 are shown
      // and 8 is hidden, in others all eight are shown. In the `empty` scene all are hidden.
      return { type, title, isShown: !isNew && (type !== 8 || profile !== undefined), profile };
    }),
    covers: new Map(),
  };
}
