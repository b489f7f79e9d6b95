import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { TeacherPage, TeacherPageForm } from '#/screens/growthArchives/requests/classPages';

/** `tmpType` says how many teachers the page shows. The fields of all three are always set. */
export type Teachers = Required<TeacherPage>;

/** The placeholders until the class has filled in the page. */
export const noTeachers: Teachers = {
  tmpType: 1,
  name: '老师名字',
  avatar: images.TeacherImg,
  intro: '这里是老师简介',
  name2: '老师名字',
  avatar2: images.TeacherImgSquare,
  intro2: '这里是老师简介',
  name3: '老师名字',
  avatar3: images.TeacherImgSquare,
  intro3: '这里是老师简介',
};

/** The data that the hosted page renders. */
export function pageData({ tmpType, ...all }: Teachers) {
  const { name, avatar, intro, name2, avatar2, intro2, name3, avatar3, intro3 } = all;
  if (tmpType === 1) return { type: 'myTeacher', name, avatar, intro };
  // With several teachers there is less room for the first one's picture.
  const small = avatar === images.TeacherImg ? images.TeacherImgSquare : avatar;
  const two = { name, avatar: small, intro, name2, avatar2, intro2 };
  return tmpType === 2 ? { type: 'myTeacher2', ...two } : { type: 'myTeacher3', ...two, name3, avatar3, intro3 };
}

/** The fields to save: only those of the teachers that the page shows. */
export function teachersToSave({ tmpType, ...all }: Teachers): Omit<TeacherPageForm, 'deptId' | 'semesterId'> {
  const { name, avatar, intro, name2, avatar2, intro2, name3, avatar3, intro3 } = all;
  return {
    tmpType,
    staffName: name,
    staffAvatar: avatar,
    intro,
    ...(tmpType > 1 && { staffName2: name2, staffAvatar2: avatar2, intro2 }),
    ...(tmpType > 2 && { staffName3: name3, staffAvatar3: avatar3, intro3 }),
  };
}

/** Which field an element of the hosted page shows: "3-5" is the fifth one of the page with two teachers. */
export function teacherField(element: string): keyof Teachers | undefined {
  const [page, number] = element.split('-').map(Number);
  const isShown = page !== undefined && number !== undefined && number <= (lastElements[page] ?? 0);
  return isShown ? fields[number] : undefined;
}

/** The number of the last element on each page. */
const lastElements: Record<number, number> = { 2: 4, 3: 7, 4: 10 };

const fields: Record<number, keyof Teachers> = {
  2: 'avatar',
  3: 'name',
  4: 'intro',
  5: 'name2',
  6: 'intro2',
  7: 'avatar2',
  8: 'avatar3',
  9: 'name3',
  10: 'intro3',
};
