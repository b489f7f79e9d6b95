import { useState } from 'react';
import { checkSeen } from '#/components/requests/checkSeen';
import { useRequest } from '#/components/requests/useRequest';
import type { GradeClassChoice } from '#/components/school/GradeClassPicker';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { getServiceList, type StudentServiceStatus } from '#/screens/tavrelBaby/requests/proxyOpen';
import { type GradeClassNode, getVideoOpening } from '#/services/requests/common';
import type { ProxyOpenSelection } from './lines';

/** The children of a class, with their parents' services. It begins with the school's first class. */
export function useServiceList() {
  const opening = useRequest(getVideoOpening, []);
  const school = useGradeClasses();
  const [chosen, choose] = useState<GradeClassChoice>();
  const choice = chosen ?? firstClass(school.data);
  const list = useRequest(getServiceList, [{ schDeptIds: [choice?.class.id ?? ''], serviceType: 1 }], {
    when: school.data !== undefined,
  });
  return {
    /** One of `openedFor`; missing until it is known. */
    openType: opening.data,
    choice,
    choose,
    /** Nobody before it is known for whom the school opens the service, as that decides who is offered at what price. */
    students: opening.data === undefined ? undefined : list.data,
    request: [opening, school].find(({ data }) => data === undefined) ?? list,
    /** Fails where somebody else, such as a colleague, has opened the service for the chosen families since they were shown. */
    checkServices(chosen: readonly ProxyOpenSelection[]) {
      const children = new Set(chosen.map(({ studentId }) => studentId));
      const endsOf = (students: StudentServiceStatus[]) =>
        students
          .filter(({ studentId }) => children.has(studentId))
          .map(({ parentList }) => parentList?.map(({ expirationTime }) => expirationTime));
      return checkSeen(list, endsOf, '所选人员的服务期限有变化，请返回核对');
    },
  };
}

function firstClass(school?: GradeClassNode): GradeClassChoice | undefined {
  for (const grade of school?.children ?? []) {
    const [first] = grade.children ?? [];
    if (first) return { grade, class: first };
  }
  return undefined;
}
