/*
 * One search page serves two kinds of people, and the route's `type` decides which kind is
 * searched and how a result is drawn. Children get a row that unfolds to their cards, and staff
 * get a plain row.
 */
import { useState } from 'react';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { PeopleSearch } from '#/components/school/PeopleSearch';
import { PersonRow } from '#/components/school/PersonRow';
import type { Id } from '#/services/serviceAddresses';
import { StudentCardRow } from './StudentCardRow';

/** With `type` 1 it searches children by name or attendance card number, otherwise staff by name. */
export function SearchStudentScreen({ route }: ScreenProps<'AttendanceStack', { type: number }>) {
  // Without params this is false, so the page searches staff.
  const isForStudents = route.params?.type === 1;
  const [openId, setOpenId] = useState<Id>();
  // Given to the row as `onPress`, this takes over the tap on a child, so the cards unfold only
  // through the arrow.
  const openRecord = (studentId: Id) => push('ContactStack', { screen: 'StudentDetailScreen', params: { studentId } });

  return (
    <PeopleSearch
      isForStudents={isForStudents}
      withCard={isForStudents ? 1 : undefined}
      placeholder="请输入要搜索人员/考勤卡号"
      renderPerson={(person) =>
        isForStudents ? (
          <StudentCardRow
            student={person}
            isOpen={person.id === openId}
            onToggle={() => setOpenId(person.id === openId ? undefined : person.id)}
            onPress={() => openRecord(person.id)}
          />
        ) : (
          <PersonRow person={person} />
        )
      }
    />
  );
}
