import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { SearchBar, TabView } from '#/kit';
import { ApprovalList } from '#/screens/workflow/list/ApprovalList';
import { approvalLists } from '#/screens/workflow/list/approvalItem';
import type { ApprovalFilter } from '#/screens/workflow/requests/listQuery';
import { reportUMeng } from '#/services/host';
import { px, themeColors } from '#/theme';
import { ApprovalFilterSheet } from './ApprovalFilterSheet';

/** The user's work with applications: to do, done, copied to them, and their own. One filter narrows all four lists. */
export function ApprovalCenterScreen({ route, navigation }: ScreenProps<'WorkflowStack', { activeTab: number }>) {
  const { activeTab = 0 } = route.params ?? {};
  const [choice, setChoice] = useState<ApprovalFilter>();
  const [typed, setTyped] = useState('');
  const [userName, setUserName] = useState('');
  const [toDo, setToDo] = useState(0);
  useEffect(() => reportUMeng('examination_manage'), []);

  const type = (name: string) => {
    setTyped(name);
    if (name === '') setUserName('');
  };
  const reset = () => {
    setChoice(undefined);
    type('');
  };
  const tabs = [
    { key: '0', type: approvalLists.toDo, title: toDo ? `待办(${toDo})` : '待办' },
    { key: '1', type: approvalLists.done, title: '已办' },
    { key: '2', type: approvalLists.copied, title: '抄送我' },
    { key: '3', type: approvalLists.own, title: '已发起' },
  ];
  return (
    <Container inTab backgroundColor={themeColors.background}>
      <View style={styles.tools}>
        <SearchBar
          value={typed}
          onChangeText={type}
          onSearch={setUserName}
          placeholder="按发起人搜索"
          style={{ flex: 1 }}
        />
        <ApprovalFilterSheet isActive={choice !== undefined} onConfirm={setChoice} onReset={reset} />
      </View>
      <TabView
        routes={tabs}
        tab={String(activeTab)}
        onChange={(key) => navigation.setParams({ activeTab: Number(key) })}
        swipeEnabled={false}
        renderScene={({ type: list }) => (
          <ApprovalList
            {...choice}
            type={list}
            userName={userName}
            onLoad={list === approvalLists.toDo ? setToDo : undefined}
          />
        )}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px(16),
    paddingVertical: px(6),
    backgroundColor: '#fff',
  },
});
