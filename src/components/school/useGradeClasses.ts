import { useRequest } from '#/components/requests/useRequest';
import {
  type ActivationCount,
  type CardCount,
  type GradeClassNode,
  getGradeClassList,
} from '#/services/requests/school';
import type { SelectedClass } from '#/store/useClassPickerStore';

/** The school with its grades and their classes. All callers share one cached answer. */
export const useGradeClasses = (isFull = false, options?: { when?: boolean }) =>
  useRequest(getGradeClassList, [isFull], options);

/** The class that pages start with: the first one of the first grade, if that grade has any. */
export const firstClass = (school?: GradeClassNode) => school?.children?.[0]?.children?.[0];

/** For pages that start with a class wherever there is one: the first grade that has classes, and its first class. */
export function firstGradeWithClass(school?: GradeClassNode) {
  const grade = school?.children?.find(({ children }) => children?.length);
  const first = grade?.children?.[0];
  return grade && first && { grade, class: first };
}

export type ClassRow = SelectedClass & {
  /** Its name without the grade. */
  name: string;
  /** How many children have families that use the app, and how many don't; undefined if the platform hasn't counted them. */
  activation?: ActivationCount;
  /** 0 and 0, if it wasn't requested. */
  cards: CardCount;
};

/** Every class, named by its grade too, such as "小班-小一班". */
export const classRows = (school?: GradeClassNode): ClassRow[] =>
  (school?.children ?? []).flatMap((grade) =>
    (grade.children ?? []).map(({ id, name, studentActivateInfo, studentCardStatInfo }) => ({
      classId: id,
      className: `${grade.name}-${name}`,
      name,
      activation: studentActivateInfo ?? undefined,
      cards: studentCardStatInfo ?? { bandCount: 0, unbindCount: 0 },
    })),
  );

/** The number of children in a class. Undefined if it isn't known: the class may still have children. */
export const headCount = ({ activation }: ClassRow) =>
  activation && activation.activatedCount + activation.unactivateCount;
