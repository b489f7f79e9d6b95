import { useRequest } from '#/components/requests/useRequest';
import { type ActivationCount, type GradeClassNode, getGradeClassList } from '#/services/requests/common';
import type { SelectedClass } from '#/store/useClassPickerStore';

/** The school with its grades and their classes. All who ask for it share one answer. */
export const useGradeClasses = (isFull = false, options?: { when?: boolean }) =>
  useRequest(getGradeClassList, [isFull], options);

/** `activation`: its children whose families use the app, and the others. */
export type ClassRow = SelectedClass & { activation: ActivationCount };

/** Every class, named by its grade too, such as "小班-小一班". */
export const classRows = (school?: GradeClassNode): ClassRow[] =>
  (school?.children ?? []).flatMap((grade) =>
    (grade.children ?? []).map(({ id, name, studentActivateInfo }) => ({
      classId: id,
      className: `${grade.name}-${name}`,
      activation: studentActivateInfo ?? { activatedCount: 0, unactivateCount: 0 },
    })),
  );

export const headCount = ({ activation: { activatedCount, unactivateCount } }: ClassRow) =>
  activatedCount + unactivateCount;
