import { growthArchivesImages as images } from '#/assets/images/growthArchives';
import type { TeacherPage, TeacherPageForm } from '#/screens/growthArchives/requests/classPages';

/** With one, two or three teachers; all three are there, whoever is shown. */
export type Teachers = Required<TeacherPage>;

/** What stands where the class has written nothing yet. */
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

/** What the hosted page draws. */
export function pageData({ tmpType, ...all }: Teachers) {
  const { name, avatar, intro, name2, avatar2, intro2, name3, avatar3, intro3 } = all;
  if (tmpType === 1) return { type: 'myTeacher', name, avatar, intro };
  // Beside others there is less room for the first one.
  const small = avatar === images.TeacherImg ? images.TeacherImgSquare : avatar;
  const two = { name, avatar: small, intro, name2, avatar2, intro2 };
  return tmpType === 2 ? { type: 'myTeacher2', ...two } : { type: 'myTeacher3', ...two, name3, avatar3, intro3 };
}

/** What is stored: those who are shown. */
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

/** By the number of the page. */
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
