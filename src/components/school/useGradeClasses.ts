import { useRequest } from '#/components/requests/useRequest';
import { type GradeClassNode, getGradeClassList } from '#/services/requests/common';
import type { SelectedClass } from '#/store/useClassPickerStore';

/** The school with its grades and their classes. All who ask for it share one answer. */
export const useGradeClasses = (isFull = false, options?: { when?: boolean }) =>
  useRequest(getGradeClassList, [isFull], options);

/** Every class, named by its grade too, such as "小班-小一班". */
export const classRows = (school?: GradeClassNode): SelectedClass[] =>
  (school?.children ?? []).flatMap((grade) =>
    (grade.children ?? []).map((node) => ({ classId: node.id, className: `${grade.name}-${node.name}` })),
  );
