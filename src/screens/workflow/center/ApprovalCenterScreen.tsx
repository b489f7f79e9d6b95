import { useEffect, useRef, useState } from 'react';
import { ListTools } from '#/components/controls/ListTools';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { SearchBar, type SheetHandle, TabView } from '#/kit';
import { ApprovalList } from '#/screens/workflow/list/ApprovalList';
import { approvalLists } from '#/screens/workflow/list/approvalItem';
import type { ApprovalFilter } from '#/screens/workflow/requests/listQuery';
import { reportUMeng } from '#/services/host';
import { themeColors } from '#/theme';
import { isEmpty } from '#/utils/isEmpty';
import { ApprovalFilterSheet } from './ApprovalFilterSheet';

/** The user's applications in four lists: to do, done, copied to them, and their own. One filter applies to all of them. */
export function ApprovalCenterScreen({ route, navigation }: ScreenProps<'WorkflowStack', { activeTab: number }>) {
  const { activeTab = 0 } = route.params ?? {};
  const [filter, setFilter] = useState<ApprovalFilter>({});
  const [typed, setTyped] = useState('');
  const [userName, setUserName] = useState('');
  const [toDo, setToDo] = useState(0);
  useEffect(() => reportUMeng('examination_manage'), []);

  const onType = (name: string) => {
    setTyped(name);
    if (name === '') setUserName('');
  };
  const sheet = useRef<SheetHandle>(null);
  const applyFilter = (next: ApprovalFilter) => {
    setFilter(next);
    sheet.current?.close();
  };
  const reset = () => {
    applyFilter({});
    onType('');
  };
  const tabs = [
    { key: '0', type: approvalLists.toDo, title: toDo ? `待办(${toDo})` : '待办' },
    { key: '1', type: approvalLists.done, title: '已办' },
    { key: '2', type: approvalLists.copied, title: '抄送我' },
    { key: '3', type: approvalLists.own, title: '已发起' },
  ];
  return (
    <Container inTab backgroundColor={themeColors.background}>
      <ListTools
        filter="筛选"
        isFiltered={!Object.values(filter).every(isEmpty)}
        onFilter={() => sheet.current?.show()}
      >
        <SearchBar value={typed} onChangeText={onType} onSearch={setUserName} placeholder="按发起人搜索" />
      </ListTools>
      <TabView
        routes={tabs}
        tab={String(activeTab)}
        onChange={(key) => navigation.setParams({ activeTab: Number(key) })}
        swipeEnabled={false}
        renderScene={({ type: list }) => (
          <ApprovalList
            {...filter}
            type={list}
            userName={userName}
            onLoad={list === approvalLists.toDo ? setToDo : undefined}
          />
        )}
      />
      <ApprovalFilterSheet ref={sheet} onConfirm={applyFilter} onReset={reset} />
    </Container>
  );
}
