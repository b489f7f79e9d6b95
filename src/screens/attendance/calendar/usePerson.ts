import { useStudentName, useTeacherName } from '#/components/school/useName';
import { userStore } from '#/store/userStore';
import { type CalendarParams, personOf } from './person';

/** Whose calendar to show. Loads the person's name if the previous page hasn't passed it. */
export function usePerson(params: Partial<CalendarParams> = {}) {
  const person = personOf(userStore(), params);
  const isChild = person.role === 2;
  const child = useStudentName(isChild ? person.userId : '', person.name);
  const colleague = useTeacherName(isChild ? '' : person.userId, person.name);
  return { ...person, name: (isChild ? child : colleague) ?? '' };
}
