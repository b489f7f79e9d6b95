import { useRequest } from '#/components/requests/useRequest';
import {
  type ActivationCount,
  type CardCount,
  type GradeClassNode,
  getGradeClassList,
} from '#/services/requests/school';
import type { SelectedClass } from '#/store/useClassPickerStore';

/** The school with its grades and their classes. All who ask for it share one answer. */
export const useGradeClasses = (isFull = false, options?: { when?: boolean }) =>
  useRequest(getGradeClassList, [isFull], options);

export type ClassRow = SelectedClass & {
  /** Its children whose families use the app, and the others, where the platform has counted them. */
  activation?: ActivationCount;
  /** Nobody, where it was not asked for. */
  cards: CardCount;
};

/** Every class, named by its grade too, such as "小班-小一班". */
export const classRows = (school?: GradeClassNode): ClassRow[] =>
  (school?.children ?? []).flatMap((grade) =>
    (grade.children ?? []).map(({ id, name, studentActivateInfo, studentCardStatInfo }) => ({
      classId: id,
      className: `${grade.name}-${name}`,
      activation: studentActivateInfo ?? undefined,
      cards: studentCardStatInfo ?? { bandCount: 0, unbindCount: 0 },
    })),
  );

/** Missing where it isn't known: the class may have children all the same. */
export const headCount = ({ activation }: ClassRow) =>
  activation && activation.activatedCount + activation.unactivateCount;
