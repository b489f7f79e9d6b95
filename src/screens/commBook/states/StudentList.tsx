/*
 * Shows the children in one state, with a bar below for what can be done with several of them. The
 * list owns the store of ticks and hands it to both the rows and `BatchBar`, which subscribe to it
 * themselves. An empty list has no bar.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { createTicks } from '#/components/choosing/ticks';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import type { ReviewStudentRow } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { BatchBar } from './BatchBar';
import { RemindBar } from './RemindBar';
import type { ReviewState } from './reviewStates';
import { StudentListItem } from './StudentListItem';

type Props = {
  periodId: Id;
  behaveType: number;
  state: ReviewState;
  /** The request for all children of the period; `students` are those in this state. */
  request: RequestState<unknown>;
  students: ReviewStudentRow[];
};

/** The children whose reviews have the same state, with the actions for several of them at once. */
export function StudentList({ periodId, behaveType, state, request, students }: Props) {
  // The initializer runs once per mounted list, so the ticks survive new data and each tab has its
  // own.
  const [ticks] = useState(() => createTicks());
  // Ticks change inside the store while `ticks` stays the same object, so ticking a child doesn't
  // give the list a new `renderItem`.
  const renderItem = useCallback(
    ({ item }: { item: ReviewStudentRow }) => (
      <StudentListItem student={item} behaveType={behaveType} state={state} ticks={ticks} />
    ),
    [behaveType, state, ticks],
  );
  return (
    <View style={{ flex: 1 }}>
      <PagedList
        request={request}
        data={students}
        keyExtractor={({ student_id }) => String(student_id)}
        renderItem={renderItem}
        initialNumToRender={14}
      />
      {students.length > 0 && state.batch && (
        <BatchBar periodId={periodId} batch={state.batch} students={students} ticks={ticks} />
      )}
      {students.length > 0 && state.reminder && (
        <RemindBar periodId={periodId} type={state.reminder} students={students} />
      )}
    </View>
  );
}
