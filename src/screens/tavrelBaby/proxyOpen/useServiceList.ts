import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import type { GradeClassChoice } from '#/components/school/GradeClassPicker';
import { firstGradeWithClass, useGradeClasses } from '#/components/school/useGradeClasses';
import { classWarning } from '#/screens/tavrelBaby/classWarning';
import { getServiceList } from '#/screens/tavrelBaby/requests/proxyOpen';
import { getVideoOpening } from '#/services/requests/school';
import { openedFor } from '#/utils/codeTables';
import type { ProxyOpenSelection } from './lines';

/** The children of a class, with their parents' services. It begins with the school's first class. */
export function useServiceList() {
  const opening = useRequest(getVideoOpening, []);
  const school = useGradeClasses();
  const [chosen, choose] = useState<GradeClassChoice>();
  const choice = chosen ?? firstGradeWithClass(school.data);
  const list = useRequest(getServiceList, [{ schDeptIds: [choice?.class.id ?? ''], serviceType: 1 }], {
    when: school.data !== undefined,
  });
  return {
    /** One of `openedFor`; missing until it is known. */
    openType: opening.data,
    choice,
    choose,
    /** Undefined until `openType` has loaded: it decides who is listed, and at what price. */
    students: opening.data === undefined ? undefined : list.data,
    request: [opening, school].find(({ data }) => data === undefined) ?? list,
    /** Checks before the payment whether a colleague has opened the service for the chosen people in the meantime. */
    warningFor: (chosen: readonly ProxyOpenSelection[]) => {
      const isForChildren = opening.data === openedFor.children;
      const people = chosen.map(({ studentId, parentId }) => (isForChildren ? studentId : parentId));
      return classWarning({ classIds: [choice?.class.id ?? ''], people, isForChildren }, list.data);
    },
  };
}
