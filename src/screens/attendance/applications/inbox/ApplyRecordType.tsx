import { useState } from 'react';
import { View } from 'react-native';
import { useSearchText } from '#/components/controls/useSearchText';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { TabView } from '#/kit';
import { FilterBar } from '#/screens/attendance/filter/FilterBar';
import { classIdsOf, noClasses, staffIdsOf } from '#/screens/attendance/filter/selection';
import { approvalList, approvalTabNum, type InboxFilter } from '#/screens/attendance/requests/applications';
import type { Role } from '#/screens/attendance/requests/types';
import { TabBarCustom } from '#/screens/attendance/TabBarCustom';
import { isPrincipal, userStore } from '#/store/userStore';
import { ApplicationList } from './ApplicationList';

type Props = {
  /** Whose applications: 1 staff, 2 children. */
  roleType: Role;
  /** Whether this tab is the active one. */
  isShown: boolean;
  /** The index of the inner tab to open with. */
  twoIndex: number;
};

/** The applications of children or staff that wait for the user, were handled or made by them, or were copied to them. */
export function ApplyRecordType({ roleType, isShown, twoIndex }: Props) {
  const views = viewsOf(roleType, userStore(isPrincipal));
  const [view, setView] = useState((views[twoIndex] ?? toDo).key);
  const search = useSearchText();
  const [selection, setSelection] = useState({ classGrade: noClasses, personnel: {}, applyType: 0, filterDate: '' });
  const filter = {
    keyword: search.keyword,
    applyClass: classIdsOf(selection.classGrade),
    userIds: staffIdsOf(selection.personnel),
    approvalType: selection.applyType,
    applyDate: selection.filterDate,
    roleType,
  };
  const pendingCount = useRequest(approvalTabNum, [filter], { isWaiting: !isShown });

  return (
    <View style={{ flex: 1 }}>
      <FilterBar
        search={search}
        {...selection}
        applyTypeSelection
        filterDateSelection
        classGradeSelection={roleType === 2}
        personnelSelection={roleType === 1}
        confirmHandel={({ filterDate = '', ...chosen }) => setSelection({ ...chosen, filterDate })}
      />
      <TabView
        routes={views.map((one) => (one === toDo ? { ...one, title: one.title + countText(pendingCount.data) } : one))}
        tab={view}
        onChange={setView}
        renderTabBar={(bar) => <TabBarCustom {...bar} />}
        renderScene={({ key, navType }) => (
          <InboxList filter={{ ...filter, navType }} isShown={isShown && key === view} />
        )}
      />
    </View>
  );
}

function InboxList({ filter, isShown }: { filter: InboxFilter; isShown: boolean }) {
  const list = usePaging(approvalList, (page) => ['approvalList' as const, { ...filter, ...page }], {
    isWaiting: !isShown,
    isShrinking: filter.navType === toDo.navType,
  });
  return <ApplicationList request={list} isCopies={filter.navType === copies.navType} />;
}

const toDo = { key: 'toDo', title: '待办', navType: 1 };
const done = { key: 'done', title: '已办', navType: 2 };
const own = { key: 'own', title: '已发起', navType: 3 };
const copies = { key: 'copies', title: '抄送我', navType: 4 };

/** Families apply for their children: no "已发起" there. Only the principal gets copies of staff's applications. */
function viewsOf(roleType: Role, isForPrincipal: boolean) {
  if (roleType === 2) return [toDo, done, copies];
  return isForPrincipal ? [toDo, done, own, copies] : [toDo, done, own];
}

const countText = (count = 0) => (count > 0 ? `(${count > 99 ? '99+' : count})` : '');
