import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import type { GradeClassChoice } from '#/components/school/GradeClassPicker';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { type GradeClassNode, getSchoolConfig, SchoolConfigCode } from '#/services/requests/common';
import { getServiceList } from '#/services/requests/videoService';

/** The children of a class, with their parents' services. It begins with the school's first class. */
export function useServiceList() {
  const setting = useRequest(getSchoolConfig, [{ code: SchoolConfigCode.videoOpening }]);
  const school = useGradeClasses();
  const [chosen, choose] = useState<GradeClassChoice>();
  const choice = chosen ?? firstClass(school.data);
  const list = useRequest(getServiceList, [{ schDeptIds: [choice?.class.id ?? ''], serviceType: 1 }], {
    when: school.data !== undefined,
  });
  return {
    /** A code of the table `openType`. */
    openType: Number(setting.data?.value),
    choice,
    choose,
    students: list.data,
    request: [setting, school].find(({ data }) => data === undefined) ?? list,
  };
}

function firstClass(school?: GradeClassNode): GradeClassChoice | undefined {
  for (const grade of school?.children ?? []) {
    const [first] = grade.children ?? [];
    if (first) return { grade, class: first };
  }
  return undefined;
}
