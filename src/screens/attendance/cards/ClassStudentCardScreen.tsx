/*
 * The students of a class are loaded by one request, and both tabs show that response split by
 * whether a card is bound. The screen owns the request and passes its state to the list of a tab,
 * which filters it by the tab's status. Which row is unfolded is state of the list, not of the
 * screen.
 */
import { useState } from 'react';
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { useClassName } from '#/components/school/useName';
import { Empty, TabView } from '#/kit';
import { type EnrolledStudent, getStudentList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { StudentCardRow } from './StudentCardRow';

/** Which children of a class have an attendance card, and which haven't. */
export function ClassStudentCardScreen({ route }: ScreenProps<'AttendanceStack', SelectedClass>) {
  const { classId = '', className } = route.params ?? {};
  useTitle(useClassName(classId, className));
  const students = useRequest(getStudentList, [{ classId, withCard: 1 }]);
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderTabBar={(props) => <TabBarCustom {...props} indicatorColor="#627FFF" />}
        renderScene={({ status }) => <StudentListCard request={students} status={status} />}
      />
    </Container>
  );
}

/**
 * `status` is compared with `isBind`, so it must stay a number that `isBind` can have.
 */
const tabs = [
  { key: 'without', title: '未绑卡', status: 0 },
  { key: 'with', title: '已绑卡', status: 1 },
];

type ListProps = { request: RequestState<EnrolledStudent[]>; status: number };

/**
 * A student without `cardInfo` counts as `isBind` 0 and so appears under status 0. Until data
 * arrives the list gets an empty array.
 */
function StudentListCard({ request, status }: ListProps) {
  // Holding one id keeps at most one row open: with 5 open, a tap on 7 stores 7 and so folds 5,
  // and a second tap on 7 stores undefined.
  const [openId, setOpenId] = useState<Id>();
  return (
    <PagedList
      request={request}
      data={(request.data ?? []).filter(({ cardInfo }) => (cardInfo?.isBind ?? 0) === status)}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <StudentCardRow
          student={item}
          isOpen={item.id === openId}
          onToggle={() => setOpenId(item.id === openId ? undefined : item.id)}
        />
      )}
      empty={<Empty emptyText="没有找到相关学生" />}
    />
  );
}
