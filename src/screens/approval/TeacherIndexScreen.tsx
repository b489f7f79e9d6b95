import type { ReactNode } from 'react';
import { TabBarCustom } from '#/components/controls/TabBarCustom/scrollable';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, TabView } from '#/kit';
import { NoticeList } from '#/screens/notice/list/NoticeList';
import { noticeLists } from '#/screens/notice/list/noticeStatus';
import { ApprovalList } from '#/screens/workflow/list/ApprovalList';
import { approvalLists } from '#/screens/workflow/list/approvalItem';
import { themeColors } from '#/theme';
import { MomentList as CommentList } from './comments/MomentList';
import { InviteList } from './joiners/InviteList';
import { MomentList } from './moments/MomentList';
import { approvalType } from './requests';

/** The platform says which kinds of review the user has; `type` is the tab that opens first. */
export function TeacherIndexScreen({ route }: ScreenProps<'ApprovalStack', { type: string }>) {
  const types = useRequest(approvalType, []);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={types}>
        {(kinds) =>
          kinds.length === 0 ? (
            <Empty />
          ) : (
            <TabView
              routes={kinds.map(({ typeId, typeName }) => ({ key: String(typeId), title: typeName }))}
              initialTab={route.params?.type}
              swipeEnabled={false}
              renderTabBar={(props) => <TabBarCustom {...props} scrollEnabled />}
              renderScene={({ key }) => lists[key]?.() ?? <Empty />}
            />
          )
        }
      </Loaded>
    </Container>
  );
}

/** By `typeId`. */
const lists: Record<string, () => ReactNode> = {
  1: () => <ApprovalList type={approvalLists.toDo} />,
  2: () => <NoticeList type={noticeLists.review} />,
  5: () => <InviteList type={5} />,
  6: () => <MomentList />,
  7: () => <CommentList />,
};
